/*
 * Maps each address of the catalogue to a component that is fetched when the address is first
 * opened. The router matches the paths, and the frame turns the top-level ones into links, so a
 * path is at once an address, a link text and the tracking key of that link; it has to stay
 * unique. Browser tests open pages by these paths too, so renaming one breaks the tests that use
 * it. There is neither an empty path nor a wildcard, so the bare address shows the frame without a
 * page.
 */
import { Routes } from '@angular/router';

/** One page for each control or small family of controls. */
export const pages: Routes = [
  { path: 'cards', loadComponent: () => import('./pages/cards').then((m) => m.CardsPage) },
  { path: 'home', loadComponent: () => import('./pages/frame').then((m) => m.FramePage) },
  { path: 'balance', loadComponent: () => import('./pages/balance').then((m) => m.BalancePage) },
  {
    path: 'beneficiaries',
    // The name taken from the loaded module must be one of its exports; the compiler checks this
    // through the type of the import.
    loadComponent: () => import('./pages/beneficiaries').then((m) => m.BeneficiariesPage),
  },
  { path: 'buttons', loadComponent: () => import('./pages/buttons').then((m) => m.ButtonsPage) },
  {
    path: 'envelopes',
    loadComponent: () => import('./pages/envelopes').then((m) => m.EnvelopesPage),
  },
  { path: 'fields', loadComponent: () => import('./pages/fields').then((m) => m.FieldsPage) },
  { path: 'dates', loadComponent: () => import('./pages/dates').then((m) => m.DatesPage) },
  {
    path: 'documents',
    loadComponent: () => import('./pages/documents').then((m) => m.DocumentsPage),
  },
  { path: 'forms', loadComponent: () => import('./pages/forms').then((m) => m.FormsPage) },
  { path: 'headers', loadComponent: () => import('./pages/headers').then((m) => m.HeadersPage) },
  { path: 'icons', loadComponent: () => import('./pages/icons').then((m) => m.IconsPage) },
  { path: 'image', loadComponent: () => import('./pages/image').then((m) => m.ImagePage) },
  { path: 'keypads', loadComponent: () => import('./pages/keypads').then((m) => m.KeypadsPage) },
  { path: 'lists', loadComponent: () => import('./pages/lists').then((m) => m.ListsPage) },
  { path: 'messages', loadComponent: () => import('./pages/messages').then((m) => m.MessagesPage) },
  {
    path: 'parts',
    // The parent stays on screen while its child address is open, and the child needs an outlet
    // inside the parent. Both come from one module, which the browser loads once.
    loadComponent: () => import('./pages/parts').then((m) => m.PartsPage),
    children: [
      {
        path: 'update-profile-information',
        loadComponent: () => import('./pages/parts').then((m) => m.ProfileForm),
      },
    ],
  },
  { path: 'panels', loadComponent: () => import('./pages/panels').then((m) => m.PanelsPage) },
  { path: 'persons', loadComponent: () => import('./pages/persons').then((m) => m.PersonsPage) },
  { path: 'pickers', loadComponent: () => import('./pages/pickers').then((m) => m.PickersPage) },
  { path: 'receipts', loadComponent: () => import('./pages/rows').then((m) => m.ReceiptsPage) },
  { path: 'rows', loadComponent: () => import('./pages/rows').then((m) => m.RowsPage) },
  {
    path: 'sheets',
    // Matches /sheets as well as /sheets/otp, the second with the child inside the page. The frame
    // links to the parent alone, as it does not walk into `children`.
    loadComponent: () => import('./pages/sheets').then((m) => m.SheetsPage),
    children: [
      { path: 'otp', loadComponent: () => import('./pages/sheets').then((m) => m.ChildScreen) },
    ],
  },
  {
    path: 'authenticate',
    // Brings in a whole module with its own routes, which continue the address after
    // "authenticate".
    loadChildren: () =>
      import('../../sibling-app/authenticate/authenticate.module').then(
        (m) => m.AuthenticateModule,
      ),
  },
  {
    path: 'master/dashboard',
    // Several segments in one flat path: no route exists for "master" alone, and the pages below
    // it share no parent component.
    loadComponent: () => import('./pages/vorel').then((m) => m.VorelDashboardPage),
  },
  {
    path: 'master/send-money/form',
    loadComponent: () => import('./pages/vorel').then((m) => m.VorelTransferPage),
  },
  {
    path: 'master/add-beneficary/basic',
    loadComponent: () => import('./pages/vorel').then((m) => m.VorelBeneficiaryPage),
  },
  {
    path: 'forget-username/enter-iqama-id',
    loadComponent: () => import('./pages/vorel').then((m) => m.VorelUserNamePage),
  },
];
