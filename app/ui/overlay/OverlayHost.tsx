import { useEffect, useId, useState, useSyncExternalStore, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { SchemeContext, useScheme } from '../theme';
import { useFocusInside } from './useFocusInside';

interface LayerProps {
  /** Nothing below can be reached while it is open. */
  isModal?: boolean;
  children: ReactNode;
}

/** What lies above all screens, in the order in which it came. */
let layers: ReadonlyMap<string, LayerProps> = new Map();
const listeners = new Set<() => void>();

function change(edit: (next: Map<string, LayerProps>) => void) {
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
export function Overlay({ isModal, children }: LayerProps) {
  const id = useId();
  const scheme = useScheme();
  useEffect(
    () =>
      change((next) => next.set(id, { isModal, children: <SchemeContext value={scheme}>{children}</SchemeContext> })),
    [id, isModal, children, scheme],
  );
  useEffect(() => () => change((next) => next.delete(id)), [id]);
  return null;
}

/** As long as the second tap of a quick pair may take. */
const DOUBLE_TAP = 250;

/** The second tap was not meant for what the first one has opened: it would close or confirm what nobody has read. */
function TapGuard() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const end = setTimeout(() => setUp(false), DOUBLE_TAP);
    return () => clearTimeout(end);
  }, []);
  return isUp ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}

function Layer({ isModal = false, children }: LayerProps) {
  return (
    <View
      ref={useFocusInside(isModal)}
      tabIndex={isModal ? -1 : undefined}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {children}
      {isModal && <TapGuard />}
    </View>
  );
}

/** Stands once in the root component. */
export function OverlayHost() {
  const shown = useSyncExternalStore(subscribe, () => layers);
  if (shown.size === 0) return null;
  const content = [...shown].map(([id, layer]) => <Layer key={id} {...layer} />);
  if (Platform.OS === 'ios') return <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {content}
    </View>
  );
}
