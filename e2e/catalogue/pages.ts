import { Routes } from '@angular/router';

/** One page for each control or small family of controls. */
export const pages: Routes = [
  { path: 'home', loadComponent: () => import('./pages/frame').then((m) => m.FramePage) },
  { path: 'headers', loadComponent: () => import('./pages/headers').then((m) => m.HeadersPage) },
  { path: 'messages', loadComponent: () => import('./pages/messages').then((m) => m.MessagesPage) },
];
