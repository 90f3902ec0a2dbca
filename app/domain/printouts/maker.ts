/** How the maker of the app signs papers. */
export const MAKER = { name: 'ToLvAn', site: 'tolvan.app' } as const;
