import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lines } from './Lines';

interface KeptProps {
  isLoading: boolean;
  /** So many lines stand there meanwhile. */
  lines?: number;
  /** Nothing before the first load. */
  children: ReactNode;
}

/** What is read again shows nothing, but keeps its room: the page does not move under the user's eyes. */
export function Kept({ isLoading, lines = 0, children }: KeptProps) {
  const hasRoom = Boolean(children);
  if (!hasRoom && !isLoading) return null;
  return (
    <View>
      {hasRoom && (
        <View aria-hidden={isLoading} style={[styles.content, isLoading && styles.hidden]}>
          {children}
        </View>
      )}
      {isLoading && lines > 0 && (
        <View style={hasRoom && styles.over}>
          <Lines count={lines} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  hidden: { opacity: 0, pointerEvents: 'none' },
  over: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
});
