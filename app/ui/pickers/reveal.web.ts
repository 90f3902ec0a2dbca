import type { View } from 'react-native';

/** Scrolls just so far that the whole view is seen. In browsers a view is an element of the page. */
export function reveal(view: View | null) {
  const element: unknown = view;
  if (element instanceof HTMLElement) element.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
}
