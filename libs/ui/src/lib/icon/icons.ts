/**
 * The application's own icons on a grid of 24 by 24, in lines of 1.5. They are part of the code: from a file they
 * would come late on every screen, and not at all without a connection.
 */
export const ICONS = {
  mark: '<path stroke="currentColor" stroke-width="3.5" d="M20.25 11.25a9 9 0 1 0-9 9"/><path stroke="none" fill="var(--mark-tail,currentColor)" d="M14.75 14.75H22V22h-7.25z"/>',
  atm: '<path d="M6.25 10.75h-3.5v-7h18.5v7h-3.5"/><path fill="var(--icon-fill,none)" d="M6.25 7.5h11.5v12.75H6.25z"/><path stroke="var(--icon-detail,currentColor)" d="M9.75 14a2.25 2.25 0 1 0 4.5 0a2.25 2.25 0 1 0 -4.5 0z"/>',
  back: '<path d="M20.5 12H4.5M11.25 4.75 4 12l7.25 7.25"/>',
  backspace:
    '<path fill="var(--icon-fill,none)" d="M8.5 5.25h12.75v13.5H8.5L2.75 12z"/><path stroke="var(--icon-detail,currentColor)" d="m12 9.25 5.5 5.5m0-5.5-5.5 5.5"/>',
  bank: '<path fill="var(--icon-fill,none)" d="M3.5 9.25 12 3.75l8.5 5.5z"/><path d="M6 9.25v8M10 9.25v8M14 9.25v8M18 9.25v8M3 20.25h18M4.5 17.25h15"/>',
  bell: '<path fill="var(--icon-fill,none)" d="M5.25 17.25V10.5a6.75 6.75 0 0 1 13.5 0v6.75"/><path d="M3 17.25h18M9.25 20.5h5.5"/>',
  bill: '<path fill="var(--icon-fill,none)" d="M5.25 3.75h13.5V20.5L16.5 18.6l-2.25 1.9L12 18.6l-2.25 1.9-2.25-1.9-2.25 1.9z"/><path stroke="var(--icon-detail,currentColor)" d="M8.5 8.25h7M8.5 12h7"/>',
  calendar:
    '<path fill="var(--icon-fill,none)" d="M3.75 5.25h16.5v15H3.75z"/><path stroke="var(--icon-detail,currentColor)" d="M3.75 10h16.5"/><path d="M8.25 2.75v5M15.75 2.75v5"/>',
  camera:
    '<path fill="var(--icon-fill,none)" d="M2.75 7.5H7.5l1.75-3h5.5l1.75 3h4.75v12H2.75z"/><path stroke="var(--icon-detail,currentColor)" d="M8.5 13.25a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0z"/>',
  card: '<path fill="var(--icon-fill,none)" d="M2.75 5.25h18.5v13.5H2.75z"/><path stroke="var(--icon-detail,currentColor)" d="M2.75 9.75h18.5M6 15h4.5"/>',
  check: '<path d="m3.75 12.5 5.5 5.5 11-11.5"/>',
  chevron: '<path d="m8.75 4.75 7.25 7.25-7.25 7.25"/>',
  clear:
    '<path fill="var(--icon-fill,none)" d="M3.5 12a8.5 8.5 0 1 0 17 0a8.5 8.5 0 1 0 -17 0z"/><path stroke="var(--icon-detail,currentColor)" d="m8.75 8.75 6.5 6.5m0-6.5-6.5 6.5"/>',
  close: '<path d="m5.25 5.25 13.5 13.5m0-13.5-13.5 13.5"/>',
  copy: '<path d="M15.25 8.75v-5H3.75v11.5h5"/><path fill="var(--icon-fill,none)" d="M8.75 8.75h11.5v11.5H8.75z"/>',
  delete:
    '<path fill="var(--icon-fill,none)" d="m5.75 6.75 1 13.5h10.5l1-13.5"/><path d="M3.75 6.75h16.5M9 6.75v-3h6v3"/><path stroke="var(--icon-detail,currentColor)" d="M10 10.5v6M14 10.5v6"/>',
  edit: '<path fill="var(--icon-fill,none)" d="M3.75 20.25v-4.5l12-12 4.5 4.5-12 12z"/><path stroke="var(--icon-detail,currentColor)" d="m12.75 6.75 4.5 4.5"/>',
  error:
    '<path fill="var(--icon-fill,none)" d="M8.4 3.25h7.2l5.15 5.15v7.2l-5.15 5.15H8.4L3.25 15.6V8.4z"/><path stroke="var(--icon-detail,currentColor)" d="M12 7.5v5.75M12 14.75v1.5"/>',
  'eye-off':
    '<path fill="var(--icon-fill,none)" d="M2.5 12C5 7.6 8.2 5.4 12 5.4s7 2.2 9.5 6.6c-2.5 4.4-5.7 6.6-9.5 6.6S5 16.4 2.5 12z"/><path d="M4.25 19.75l15.5-15.5"/>',
  eye: '<path fill="var(--icon-fill,none)" d="M2.5 12C5 7.6 8.2 5.4 12 5.4s7 2.2 9.5 6.6c-2.5 4.4-5.7 6.6-9.5 6.6S5 16.4 2.5 12z"/><path stroke="var(--icon-detail,currentColor)" d="M9.25 12a2.75 2.75 0 1 0 5.5 0a2.75 2.75 0 1 0 -5.5 0z"/>',
  face: '<path d="M3.75 8V3.75H8M16 3.75h4.25V8M20.25 16v4.25H16M8 20.25H3.75V16"/><path fill="var(--icon-fill,none)" d="M9.25 9.5a2.75 2.75 0 1 0 5.5 0a2.75 2.75 0 1 0 -5.5 0z"/><path d="M7 17.25c.4-2.4 2.3-3.75 5-3.75s4.6 1.35 5 3.75"/>',
  filter: '<path d="M3.75 6.75h16.5M6.75 12h10.5M9.75 17.25h4.5"/>',
  fingerprint:
    '<path d="M5 7.25a8.6 8.6 0 0 1 14 0M5.25 17.75c.5-1.6.75-3.5.75-5.75a6 6 0 0 1 12 0c0 2.3-.2 4.3-.6 6M8.3 20.25c.5-2.4.7-5.1.7-8.25a3 3 0 0 1 6 0c0 3.2-.3 6.1-.9 8.75M12 11.5c0 3.5-.2 6.6-.7 9.25"/>',
  flip: '<path d="M3.75 12a8.25 3.75 0 0 1 16.5 0M20.25 12a8.25 3.75 0 0 1-11.5 3.45"/><path d="m12 12.25-3.5 3.2 3.75 2.9"/>',
  gift: '<path fill="var(--icon-fill,none)" d="M4.5 11.25h15v9h-15z"/><path fill="var(--icon-fill,none)" d="M3 7.5h18v3.75H3z"/><path stroke="var(--icon-detail,currentColor)" d="M12 7.5v12.75"/><path d="M12 7.5C11.6 4.8 10.3 3.25 8.6 3.25A2.1 2.1 0 0 0 6.5 5.4c0 1.2.9 2.1 2.3 2.1M12 7.5c.4-2.7 1.7-4.25 3.4-4.25a2.1 2.1 0 0 1 2.1 2.15c0 1.2-.9 2.1-2.3 2.1"/>',
  'globe-transfer':
    '<path fill="var(--icon-fill,none)" d="M3.25 14a6.75 6.75 0 1 0 13.5 0a6.75 6.75 0 1 0 -13.5 0z"/><path stroke="var(--icon-detail,currentColor)" d="M3.25 14h13.5M10 7.25c1.8 1.9 2.75 4.1 2.75 6.75s-.95 4.85-2.75 6.75c-1.8-1.9-2.75-4.1-2.75-6.75S8.2 9.15 10 7.25z"/><path d="m15.75 8.25 4.5-4.5M15.25 3.75h5v5"/>',
  government:
    '<path fill="var(--icon-fill,none)" d="M6 10.5a6 6 0 0 1 12 0z"/><path d="M12 4.5V2M3.75 10.5h16.5M7 10.5v6.75M12 10.5v6.75M17 10.5v6.75M3 20.25h18M5 17.25h14"/>',
  history:
    '<path d="M4.25 8.25a8.5 8.5 0 1 1-.75 3.75M4 3.5v4.75h4.75"/><path d="M12 7.25V12l3.25 2"/>',
  home: '<path fill="var(--icon-fill,none)" d="M3.75 10.25 12 3.5l8.25 6.75v10H3.75z"/><path stroke="var(--icon-detail,currentColor)" d="M9.25 20.25v-6h5.5v6"/>',
  info: '<path fill="var(--icon-fill,none)" d="M3.5 12a8.5 8.5 0 1 0 17 0a8.5 8.5 0 1 0 -17 0z"/><path stroke="var(--icon-detail,currentColor)" d="M12 16.5v-5.75M12 9.25v-1.5"/>',
  language:
    '<path fill="var(--icon-fill,none)" d="M3.5 12a8.5 8.5 0 1 0 17 0a8.5 8.5 0 1 0 -17 0z"/><path stroke="var(--icon-detail,currentColor)" d="M3.5 12h17M12 3.5c2.3 2.4 3.5 5.2 3.5 8.5s-1.2 6.1-3.5 8.5c-2.3-2.4-3.5-5.2-3.5-8.5S9.7 5.9 12 3.5z"/>',
  location:
    '<path fill="var(--icon-fill,none)" d="M12 21 6.7 13.5a6.5 6.5 0 1 1 10.6 0z"/><path stroke="var(--icon-detail,currentColor)" d="M9.75 9.75a2.25 2.25 0 1 0 4.5 0a2.25 2.25 0 1 0 -4.5 0z"/>',
  logout:
    '<path d="M14.25 3.75h-9.5v16.5h9.5"/><path d="M9.5 12h10.75M15.75 7.25 20.5 12l-4.75 4.75"/>',
  menu: '<path fill="var(--icon-fill,none)" d="M3.75 3.75h6.5v6.5h-6.5z"/><path fill="var(--icon-fill,none)" d="M13.75 3.75h6.5v6.5h-6.5z"/><path fill="var(--icon-fill,none)" d="M3.75 13.75h6.5v6.5h-6.5z"/><path fill="var(--icon-fill,none)" d="M13.75 17a3.25 3.25 0 1 0 6.5 0a3.25 3.25 0 1 0 -6.5 0z"/>',
  more: '<path fill="currentColor" d="M4 12a1 1 0 1 0 2 0a1 1 0 1 0-2 0zM11 12a1 1 0 1 0 2 0a1 1 0 1 0-2 0zM18 12a1 1 0 1 0 2 0a1 1 0 1 0-2 0z"/>',
  offers:
    '<path fill="var(--icon-fill,none)" d="M3.75 3.75h8.5l8.5 8.5-8.5 8.5-8.5-8.5z"/><path stroke="var(--icon-detail,currentColor)" d="M7 8.25a1.25 1.25 0 1 0 2.5 0a1.25 1.25 0 1 0 -2.5 0z"/>',
  person:
    '<path fill="var(--icon-fill,none)" d="M8.25 8a3.75 3.75 0 1 0 7.5 0a3.75 3.75 0 1 0 -7.5 0z"/><path fill="var(--icon-fill,none)" d="M4.25 20.25c.5-4 3.4-6 7.75-6s7.25 2 7.75 6z"/>',
  phone:
    '<path fill="var(--icon-fill,none)" d="M7.75 3.75H4.4c-.4 0-.65.3-.6.65.75 8.4 7.4 15.05 15.8 15.8.35.05.65-.2.65-.6v-3.35l-4.75-2-2.1 2.1a13.6 13.6 0 0 1-5.75-5.75l2.1-2.1z"/>',
  plus: '<path d="M12 4v16M4 12h16"/>',
  request:
    '<path fill="var(--icon-fill,none)" d="M2.75 11.25h14.5v9H2.75z"/><path stroke="var(--icon-detail,currentColor)" d="M8.25 15.75a1.75 1.75 0 1 0 3.5 0a1.75 1.75 0 1 0 -3.5 0z"/><path d="m20.25 2.75-5.5 5.5M14.25 3.25v5.5h5.5"/>',
  search:
    '<path fill="var(--icon-fill,none)" d="M3.75 10.5a6.75 6.75 0 1 0 13.5 0a6.75 6.75 0 1 0 -13.5 0z"/><path d="m15.25 15.25 5.5 5.5"/>',
  send: '<path fill="var(--icon-fill,none)" d="M2.75 11.25h14.5v9H2.75z"/><path stroke="var(--icon-detail,currentColor)" d="M8.25 15.75a1.75 1.75 0 1 0 3.5 0a1.75 1.75 0 1 0 -3.5 0z"/><path d="m14.25 8.75 5.5-5.5M14.25 3.75h5.5v5.5"/>',
  settings:
    '<path d="M3.75 7.5h9M17.25 7.5h3M3.75 16.5h3M11.25 16.5h9"/><path fill="var(--icon-fill,none)" d="M12.75 7.5a2.25 2.25 0 1 0 4.5 0a2.25 2.25 0 1 0 -4.5 0z"/><path fill="var(--icon-fill,none)" d="M6.75 16.5a2.25 2.25 0 1 0 4.5 0a2.25 2.25 0 1 0 -4.5 0z"/>',
  share:
    '<path d="M8.25 10.25h-3.5v10h14.5v-10h-3.5"/><path d="M12 15.25V4M7.25 8.25 12 3.5l4.75 4.75"/>',
  store:
    '<path fill="var(--icon-fill,none)" d="M4.5 8.25h15l.75 12H3.75z"/><path d="M8.25 8.25V7a3.75 3.75 0 0 1 7.5 0v1.25"/><path stroke="var(--icon-detail,currentColor)" d="M8.25 8.25v3M15.75 8.25v3"/>',
  success:
    '<path fill="var(--icon-fill,none)" d="M3.5 12a8.5 8.5 0 1 0 17 0a8.5 8.5 0 1 0 -17 0z"/><path stroke="var(--icon-detail,currentColor)" d="m8 12.25 2.9 2.9 5.35-5.65"/>',
  warning:
    '<path fill="var(--icon-fill,none)" d="M12 4 21 20H3z"/><path stroke="var(--icon-detail,currentColor)" d="M12 9.75v5M12 16.25v1.5"/>',
};

/**
 * The names are taken from the keys of ICONS, so a drawing added there is at once a permitted
 * name, and one renamed or removed makes the compiler reject typed uses such as the POINTING set
 * of the icon component. This relies on ICONS having no wider annotation: as a Record<string,
 * string> it would let every string through. The check exists only at compile time. A name that
 * arrives while the program runs, such as the icon in a field's description, is not held to it,
 * and the icon test expects an empty svg for a name that is not among the keys.
 */
export type IconName = keyof typeof ICONS;
