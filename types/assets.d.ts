/**
 * Types imported fonts, WebAssembly and sounds as numbers, and sql.js's browser build like sql.js
 * itself.
 */
declare module '*.ttf' {
  const file: number;
  export default file;
}

declare module '*.wasm' {
  const file: number;
  export default file;
}

declare module 'sql.js/dist/sql-wasm-browser.js' {
  export { default } from 'sql.js';
}

declare module '*.wav' {
  const file: number;
  export default file;
}
