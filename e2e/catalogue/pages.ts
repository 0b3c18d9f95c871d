import { Routes } from '@angular/router';

/** One page for each control or small family of controls. */
export const pages: Routes = [
  { path: 'buttons', loadComponent: () => import('./pages/buttons').then((m) => m.ButtonsPage) },
  { path: 'dates', loadComponent: () => import('./pages/dates').then((m) => m.DatesPage) },
  { path: 'headers', loadComponent: () => import('./pages/headers').then((m) => m.HeadersPage) },
  { path: 'keypads', loadComponent: () => import('./pages/keypads').then((m) => m.KeypadsPage) },
  { path: 'messages', loadComponent: () => import('./pages/messages').then((m) => m.MessagesPage) },
  { path: 'pickers', loadComponent: () => import('./pages/pickers').then((m) => m.PickersPage) },
  {
    path: 'sheets',
    loadComponent: () => import('./pages/sheets').then((m) => m.SheetsPage),
    children: [
      { path: 'otp', loadComponent: () => import('./pages/sheets').then((m) => m.ChildScreen) },
    ],
  },
];
