/*
 * Draws a tinted box with a picture beside the advice. A link is nested in the same text, so it
 * follows the advice directly and wraps with it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBImage, KWBText } from '@/ui';
import { appStyles, fonts, useColors } from '@/ui/theme';

interface TipProps {
  /** Where the advice leads. */
  link?: { title: string; onPress: () => void };
  children: ReactNode;
}

/** What the app's assistant advises. */
export function Tip({ link, children }: TipProps) {
  const { hint } = useColors();
  return (
    <View style={[styles.box, { backgroundColor: hint }]}>
      {assistant}
      <KWBText as="heading" style={styles.text}>
        {children}
        {link && (
          <KWBText define="active" accessibilityRole="link" style={styles.link} onPress={link.onPress}>
            {link.title}
          </KWBText>
        )}
      </KWBText>
    </View>
  );
}

/**
 * Must stand above `assistant`, which reads `styles.picture` while the module loads. `Tip` may use
 * both from further up, since it reads them when it renders.
 */
const styles = StyleSheet.create({
  box: { ...appStyles.row, alignItems: 'flex-start', gap: 10, padding: 10, borderRadius: 8 },
  picture: { width: 32, height: 32 },
  text: { flex: 1, lineHeight: 22 },
  link: { fontFamily: fonts.medium },
});

/** Drawn once, whatever figures come. */
const assistant = <KWBImage source="ic_ai_assistant" style={styles.picture} />;
