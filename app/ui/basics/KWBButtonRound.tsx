/*
 * Draws a button of an icon or a picture with an optional caption below it. The whole column takes
 * the press, caption included, and `title` is both the caption and what a screen reader says.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { appStyles, helpers, LOCKED, useScheme } from '../theme';
import { KWBIcon, type IconSet } from './KWBIcon';
import { KWBImage } from './KWBImage';
import { KWBText } from './KWBText';
import { KWBTouchableOpacity } from './KWBTouchable';
import { KWBView } from './KWBView';

interface KWBButtonRoundProps {
  type?: IconSet;
  name?: string;
  color?: string;
  /**
   * Counts for the icon only; a picture is drawn at 25 by 25.
   */
  size?: number;
  /** A picture of the app, in place of the icon. */
  image?: string;
  title?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  testID?: string;
}

/**
 * With a caption the column asks for at least 60: 45 for the text and 7.5 on either side.
 */
const column: ViewStyle = { width: 'auto', alignItems: 'center', paddingHorizontal: 7.5 };
const caption = { minWidth: 45, textAlign: 'center', marginTop: 5 } as const;

/**
 * An icon takes `color` in both schemes, a picture only in the dark one; in the light one it keeps
 * its own colours. The dimming of a disabled button stands after `buttonStyle`, so a caller's
 * opacity cannot undo it. `Boolean(title)` keeps an empty title from being handed to React as a
 * child.
 */
export function KWBButtonRound(props: KWBButtonRoundProps) {
  const { type, name = '', color, size = 20, image, title, disabled, style, buttonStyle, onPress, testID } = props;
  const scheme = useScheme();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      testID={testID}
      disabled={disabled}
      style={[column, style]}
      onPress={onPress}
    >
      <KWBView
        style={[
          appStyles.round,
          helpers(disabled ? 'disabled' : 'enabled', scheme),
          buttonStyle,
          disabled && { opacity: 0.3 },
        ]}
      >
        {image ? (
          <KWBImage
            source={image}
            style={{ width: 25, height: 25 }}
            tintColor={scheme === 'dark' ? color : undefined}
          />
        ) : (
          <KWBIcon type={type} name={name} color={color} size={size} />
        )}
      </KWBView>
      {Boolean(title) && (
        <KWBText
          define="text"
          allowFontScaling={false}
          numberOfLines={1}
          ellipsizeMode="tail"
          style={[appStyles.blockquote, caption, disabled && { opacity: LOCKED }]}
        >
          {title}
        </KWBText>
      )}
    </KWBTouchableOpacity>
  );
}
