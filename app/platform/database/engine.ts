/** Engine and program are fetched when the database is first opened. */
export const loadEngine = async () => (await import('./browserEngine')).start();
