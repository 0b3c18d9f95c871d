import { Routes } from '@angular/router';

/** One page for each control or small family of controls. */
export const pages: Routes = [
  { path: 'headers', loadComponent: () => import('./pages/headers').then((m) => m.HeadersPage) },
  { path: 'messages', loadComponent: () => import('./pages/messages').then((m) => m.MessagesPage) },
  {
    path: 'sheets',
    loadComponent: () => import('./pages/sheets').then((m) => m.SheetsPage),
    children: [
      { path: 'otp', loadComponent: () => import('./pages/sheets').then((m) => m.ChildScreen) },
    ],
  },
];
