import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity, KWBView } from '../basics';
import { appStyles, helpers, useScheme } from '../theme';

export interface SettingRowProps {
  icon?: string;
  /** A picture of the app in place of the icon. */
  picture?: string;
  label: string;
  /** What is chosen, or what the setting is about. */
  subtitle?: string;
  /** Stands in place of the subtitle. */
  error?: string;
  /** The row can be pressed, up to its control. */
  onPress?: () => void;
  /** A press shows or hides what stands below. */
  isOpen?: boolean;
  /** What takes touches of its own, such as a switch. */
  control?: ReactNode;
  /** The last one of its group has no line below. */
  isLast?: boolean;
  frameRef?: Ref<View>;
  children?: ReactNode;
}

function Subtitle({ subtitle, error }: Pick<SettingRowProps, 'subtitle' | 'error'>) {
  if (error) return <KWBText as="error">{error}</KWBText>;
  return subtitle ? <KWBText as="subtext">{subtitle}</KWBText> : null;
}

const towards = (isOpen: boolean | undefined) => (isOpen === undefined ? 'forward' : isOpen ? 'up' : 'down');

/** One setting: what it is, and what it is set to. */
export function SettingRow({
  icon,
  picture,
  onPress,
  isOpen,
  control,
  isLast,
  frameRef,
  children,
  ...texts
}: SettingRowProps) {
  const { label } = texts;
  const scheme = useScheme();
  // A long value goes below its label; a chevron stays beside it.
  const contentStyle = [styles.content, Boolean(children) && styles.wrapped];
  const content = (
    <>
      {icon && <KWBIcon name={icon} size={22} />}
      {picture && <KWBImage source={picture} tintColor={helpers('icon', scheme)} style={styles.picture} />}
      <View style={children ? styles.beside : styles.texts}>
        <KWBText as="text">{label}</KWBText>
        <Subtitle {...texts} />
      </View>
      {children && <View style={styles.value}>{children}</View>}
      {onPress && !children && <KWBIcon name={`chevron-${towards(isOpen)}-outline`} size={18} />}
    </>
  );
  return (
    <KWBView ref={frameRef} define="divider" style={[styles.row, !isLast && appStyles.divider]}>
      {onPress ? (
        <KWBTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-expanded={isOpen}
          style={contentStyle}
          onPress={onPress}
        >
          {content}
        </KWBTouchableOpacity>
      ) : (
        <View style={contentStyle}>{content}</View>
      )}
      {control && <View style={styles.control}>{control}</View>}
    </KWBView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 56, padding: 15, gap: 10 },
  wrapped: { flexWrap: 'wrap' },
  texts: { flex: 1, gap: 4 },
  beside: { flexShrink: 1, gap: 4 },
  value: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end' },
  control: { paddingRight: 15 },
  picture: { width: 22, height: 22 },
});
