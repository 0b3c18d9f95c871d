/**
 * Tells TypeScript that importing icons.svg gives a string as the default export.
 */
declare const icons: string;
export default icons;
