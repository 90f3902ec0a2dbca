import { createContext, useContext } from 'react';
import type { Scheme } from './themes';

export const SchemeContext = createContext<Scheme>('light');

/** The scheme in force, fixed when the app starts. */
export const useScheme = () => useContext(SchemeContext);
