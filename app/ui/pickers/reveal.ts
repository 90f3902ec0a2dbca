import type { View } from 'react-native';

/** On phones the form makes room when the keyboard opens. */
export const reveal = (_view: View | null) => undefined;
