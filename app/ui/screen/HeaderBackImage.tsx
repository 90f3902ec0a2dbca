import { Platform, type ViewStyle } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { KWBIcon, KWBTouchableOpacity } from '../basics';
import { appStyles } from '../theme';

/** Android's own bar keeps what it holds off the window's edge. */
const place = Platform.select<ViewStyle>({ ios: { ...appStyles.action, marginLeft: 5 }, web: appStyles.action });

interface HeaderBackProps {
  icon?: 'chevron-back-outline' | 'close-outline';
  tintColor?: string;
}

/** Leaves the screen from the left end of its header. */
export function HeaderBack({ icon = 'chevron-back-outline', tintColor }: HeaderBackProps) {
  const isClosing = icon === 'close-outline';
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings(isClosing ? 'button_close' : 'button_back')}
      hitSlop={10}
      style={place}
      onPress={RootNavigation.goBack}
    >
      <KWBIcon name={icon} size={isClosing ? 30 : 25} color={tintColor} />
    </KWBTouchableOpacity>
  );
}

/** The header's left side on screens that open like a dialog: they are closed, not left backwards. */
export const renderHeaderBackImage = ({ tintColor }: { tintColor?: string }) => (
  <HeaderBack icon="close-outline" tintColor={tintColor} />
);
