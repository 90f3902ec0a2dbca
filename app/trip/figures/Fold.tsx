import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';

/** Details that are there for whoever wants them. */
export function Fold({ title, children }: { title: TextKey; children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <KWBTouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={styles.head}
        onPress={() => setOpen(!isOpen)}
      >
        <KWBText as="label" style={styles.title}>
          {strings(title)}
        </KWBText>
        <KWBIcon name={isOpen ? 'chevron-down-outline' : 'chevron-forward-outline'} size={18} define="link" />
      </KWBTouchableOpacity>
      {isOpen && <View style={styles.body}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  title: { flex: 1 },
  body: { gap: 15, paddingVertical: 5 },
});
