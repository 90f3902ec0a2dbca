import { Asset } from 'expo-asset';
import initSqlJs from 'sql.js/dist/sql-wasm-browser.js';
import program from 'sql.js/dist/sql-wasm-browser.wasm';

/** The engine's program comes from the app's own address. */
export const start = () => initSqlJs({ locateFile: () => Asset.fromModule(program).uri });
