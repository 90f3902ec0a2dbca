/*
 * Draws a chip with a title, which may have a picture before it and a dot and a remove button
 * behind it. Whether it is selected is up to the parent; the ground, the title and the remove icon
 * change their colours together. The title of a selected chip is drawn with `define` as 'none',
 * because KWBText lays the theme's colour over the style and would hide the selected one.
 */
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { strings } from '@/core/texts';
import { appStyles, colors, helpers, metrics, useScheme } from '../theme';
import { KWBBadge } from './KWBBadge';
import { KWBIcon } from './KWBIcon';
import { KWBImage } from './KWBImage';
import { KWBText } from './KWBText';

interface KWBChipProps extends Pick<ViewProps, 'onLayout'> {
  title?: string;
  /** Stands before the title. */
  picture?: string;
  selected?: boolean;
  /** Smaller letters between smaller edges: three fit beside each other. */
  isSmall?: boolean;
  /** A dot behind the title: something waits there. */
  hasBadge?: boolean;
  /**
   * Stops presses on the title only; the remove button still answers.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /**
   * Its presence alone brings the remove button and takes away the padding on the right.
   */
  onRemove?: () => void;
  testID?: string;
}

/** The chip and its remove button lie side by side: a button inside a button is nothing a screen reader can tell. */
export function KWBChip({
  title,
  selected = false,
  disabled = false,
  isSmall = false,
  hasBadge,
  ...rest
}: KWBChipProps) {
  // These have no defaults. `style` is applied last to the outer view, so a caller can override
  // even the padding and the ground.
  const { picture, style, onLayout, onPress, onRemove, testID } = rest;
  const background = helpers('background', useScheme());
  // A normal chip has 15 on both sides, a small one 10; with a remove button the right side drops
  // to 0.
  const edge = isSmall ? SMALL_EDGE : EDGE;
  return (
    <View
      onLayout={onLayout}
      style={[
        appStyles.chip,
        styles.chip,
        { paddingLeft: edge, paddingRight: onRemove ? 0 : edge },
        selected ? appStyles.active : { backgroundColor: background },
        style,
      ]}
    >
      <TouchableOpacity
        accessibilityRole="button"
        aria-selected={selected}
        testID={testID}
        disabled={disabled}
        activeOpacity={0.6}
        hitSlop={styles.reach}
        style={styles.title}
        onPress={onPress}
      >
        {picture && <KWBImage source={picture} style={styles.picture} />}
        <KWBText
          define={selected ? 'none' : 'text'}
          numberOfLines={1}
          ellipsizeMode="tail"
          style={[appStyles.text, styles.text, isSmall && styles.small, selected && styles.selected]}
        >
          {title}
        </KWBText>
      </TouchableOpacity>
      {hasBadge && <KWBBadge status="error" containerStyle={styles.badge} />}
      {onRemove && (
        <KWBIcon
          name="close-circle"
          size={20}
          color={selected ? colors.primaryTextColor : undefined}
          accessibilityLabel={`${strings('button_delete')} ${title ?? ''}`}
          containerStyle={appStyles.action}
          onPress={onRemove}
        />
      )}
    </View>
  );
}

/**
 * Constants and styles may stand below the component because it reads them when it renders, after
 * the whole module has run. Code that runs at load time could not use them further up.
 */
const EDGE = 15;
const SMALL_EDGE = 10;

/**
 * `maxWidth` and the `flexShrink` of the title work together: a long title is cut with an ellipsis
 * instead of pushing the dot and the remove button out of the chip. `reach` widens the press area
 * by 15 to the left and right, as much as the normal edge, so that a press on the padding counts
 * too.
 */
const styles = StyleSheet.create({
  chip: { maxWidth: '100%' },
  text: metrics.isNarrow ? { fontSize: metrics.normalText } : {},
  small: { fontSize: metrics.isNarrow ? metrics.smallText : metrics.normalText },
  // The ground of a selected chip is light in both schemes.
  selected: { color: colors.primaryColor },
  title: { ...appStyles.row, flexShrink: 1, alignSelf: 'stretch', gap: 6 },
  picture: { width: 18, height: 18 },
  badge: { marginLeft: 5 },
  reach: { left: 15, right: 15 },
});
