/** The package's main file would come in a whole, and late. */
declare module 'leaflet/dist/leaflet-src.esm.js' {
  export * from 'leaflet';
}
