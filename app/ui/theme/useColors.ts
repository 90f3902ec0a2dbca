import { useScheme } from './scheme';
import { helpers } from './themes';

/** The colours of buttons, inputs and bars, in the scheme in force. */
export const useColors = () => helpers('elements', useScheme()).colors;
