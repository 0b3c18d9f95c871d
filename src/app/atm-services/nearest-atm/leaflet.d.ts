/** The package's ES module. Its main file is none, and would come in as a whole. */
declare module 'leaflet/dist/leaflet-src.esm.js' {
  export * from 'leaflet';
}
