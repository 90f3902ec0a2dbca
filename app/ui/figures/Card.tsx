import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { joinEnd } from '@/core/text';
import { KWBAction, KWBIcon, KWBShadow, KWBText, useLargeTexts } from '@/ui';
import { appStyles, metrics, useColors } from '@/ui/theme';

interface CardProps {
  title: string;
  /** Where the rest of it stands, at the right end of the title. */
  action?: { title: string; onPress: () => void };
  testID?: string;
  children: ReactNode;
}

/** One subject of a page, under its title. It keeps the room below itself. */
export function Card({ title, action, testID, children }: CardProps) {
  const { background, link } = useColors();
  const isLarge = useLargeTexts();
  return (
    <KWBShadow testID={testID} style={[styles.card, { backgroundColor: background }]}>
      <View style={isLarge ? styles.largeHead : styles.head}>
        <KWBText accessibilityRole="header" as="title" style={!isLarge && styles.title}>
          {joinEnd(title)}
        </KWBText>
        {action && (
          <KWBAction
            {...action}
            titleStyle={styles.action}
            iconRight={<KWBIcon name="chevron-forward" size={16} color={link} />}
          />
        )}
      </View>
      {children}
    </KWBShadow>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 15, padding: 12, gap: 12 },
  head: { ...appStyles.row, gap: 10 },
  largeHead: { alignItems: 'flex-start', gap: 5 },
  title: { flex: 1 },
  action: { fontSize: metrics.isNarrow ? metrics.smallText : metrics.normalText },
});
