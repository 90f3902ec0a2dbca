/*
 * Lays out one row of settings, with an icon and a label on the left and the given control on the
 * right, above or below others with a divider. The same content goes into a button or a plain
 * view, depending on whether a press handler was given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles } from '@/ui/theme';

interface SettingRowProps {
  icon: string;
  label: string;
  /** The whole row can be pressed. */
  onPress?: () => void;
  children: ReactNode;
}

/** A preference of this device: what it is, and what it is set to. */
export function SettingRow({ icon, label, onPress, children }: SettingRowProps) {
  // Built once for both forms of the row, so that they cannot come to look different.
  const content = (
    <>
      <KWBIcon name={icon} size={22} />
      <KWBText as="text" style={styles.label}>
        {label}
      </KWBText>
      <View style={styles.control}>{children}</View>
    </>
  );
  return (
    <KWBView define="divider" style={appStyles.divider}>
      {onPress ? (
        <KWBTouchableOpacity accessibilityRole="button" accessibilityLabel={label} style={styles.row} onPress={onPress}>
          {content}
        </KWBTouchableOpacity>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </KWBView>
  );
}

/**
 * The row may wrap: a control too wide to stand beside its label moves below it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', minHeight: 56, padding: 15, gap: 10 },
  label: { flexShrink: 1 },
  control: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end' },
});
