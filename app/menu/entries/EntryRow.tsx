import { StyleSheet, View } from 'react-native';
import { KWBBadge, KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, readableOn, useColors, useScheme } from '@/ui/theme';
import type { ProgramEntry } from './program';

interface EntryRowProps extends Omit<ProgramEntry, 'refId' | 'defaultParam'> {
  onPress: () => void;
}

export function EntryRow({ text, textColor, chevron, isBadge, onPress, ...icon }: EntryRowProps) {
  const { type, name, color, size } = icon;
  const { background } = useColors();
  // The colours of published entries are chosen for a light ground.
  const isDark = useScheme() === 'dark';
  return (
    <KWBTouchableOpacity accessibilityRole="button" accessibilityLabel={text} style={styles.row} onPress={onPress}>
      {type && name && color && size ? (
        <View>
          <KWBIcon type={type} name={name} color={isDark ? readableOn(background, color, true) : color} size={size} />
          {isBadge && <KWBBadge status="error" containerStyle={styles.badge} />}
        </View>
      ) : null}
      <KWBText
        as="text"
        define={textColor ? 'none' : 'text'}
        style={[styles.text, textColor ? { color: textColor } : undefined]}
      >
        {text}
      </KWBText>
      {chevron && <KWBIcon name="chevron-forward-outline" size={18} />}
    </KWBTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { ...StyleSheet.flatten(appStyles.item), gap: 15, paddingVertical: 12 },
  badge: { position: 'absolute', top: -2, right: -2 },
  text: { flex: 1 },
});
