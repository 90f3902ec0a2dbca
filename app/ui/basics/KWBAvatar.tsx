import { TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, helpers, useScheme } from '../theme';
import { KWBIcon, type KWBIconProps } from './KWBIcon';
import { KWBImage } from './KWBImage';
import { KWBText } from './KWBText';

interface KWBAvatarProps {
  size?: number | 'medium';
  rounded?: boolean;
  title?: string;
  icon?: Pick<KWBIconProps, 'type' | 'name' | 'color' | 'size'>;
  source?: { uri: string };
  activeOpacity?: number;
  overlayContainerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

const MEDIUM = 50;

/** A person's picture, else an icon, else the first letters of the name. */
export function KWBAvatar(props: KWBAvatarProps) {
  const { size = 'medium', rounded, title, icon, source, activeOpacity, overlayContainerStyle, onPress } = props;
  const { hide } = helpers('elements', useScheme()).colors;
  const side = size === 'medium' ? MEDIUM : size;
  const frame: ViewStyle = {
    width: side,
    height: side,
    borderRadius: rounded ? side / 2 : 0,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hide,
  };
  const content = source ? (
    <KWBImage source={source} resizeMode="cover" style={{ width: side, height: side }} />
  ) : icon ? (
    <KWBIcon color={colors.white} size={side / 2} {...icon} />
  ) : (
    <KWBText allowFontScaling={false} style={{ color: colors.white, fontSize: side / 2.5 }}>
      {title}
    </KWBText>
  );
  if (!onPress) return <View style={[frame, overlayContainerStyle]}>{content}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity}
      style={[frame, overlayContainerStyle]}
      onPress={onPress}
    >
      {content}
    </TouchableOpacity>
  );
}
