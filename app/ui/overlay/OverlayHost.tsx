import { useEffect, useId, useSyncExternalStore, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { SchemeContext, useScheme } from '../theme';

/** What lies above all screens, in the order in which it came. */
let layers: ReadonlyMap<string, ReactNode> = new Map();
const listeners = new Set<() => void>();

function change(edit: (next: Map<string, ReactNode>) => void) {
  const next = new Map(layers);
  edit(next);
  layers = next;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Draws its content above every screen, also above those that iOS opens as modals, instead of where it stands. */
export function Overlay({ children }: { children: ReactNode }) {
  const id = useId();
  const scheme = useScheme();
  useEffect(
    () => change((next) => next.set(id, <SchemeContext value={scheme}>{children}</SchemeContext>)),
    [id, children, scheme],
  );
  useEffect(() => () => change((next) => next.delete(id)), [id]);
  return null;
}

/** Stands once in the root component. */
export function OverlayHost() {
  const shown = useSyncExternalStore(subscribe, () => layers);
  if (shown.size === 0) return null;
  const content = [...shown].map(([id, layer]) => (
    <View key={id} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {layer}
    </View>
  ));
  if (Platform.OS === 'ios') return <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {content}
    </View>
  );
}
