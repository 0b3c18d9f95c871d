import { Routes } from '@angular/router';

/** One page for each control or small family of controls. */
export const pages: Routes = [
  { path: 'messages', loadComponent: () => import('./pages/messages').then((m) => m.MessagesPage) },
  { path: 'pickers', loadComponent: () => import('./pages/pickers').then((m) => m.PickersPage) },
];
