import { KWBText, KWBTouchableOpacity } from '../basics';
import { appStyles } from '../theme';

interface HeaderActionProps {
  title: string;
  tintColor?: string;
  onPress: () => void;
}

/** A word at the right end of a screen's header. */
export const HeaderAction = ({ title, tintColor, onPress }: HeaderActionProps) => (
  <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} style={{ paddingHorizontal: 10 }} onPress={onPress}>
    <KWBText allowFontScaling={false} numberOfLines={1} style={[appStyles.text, { color: tintColor }]}>
      {title}
    </KWBText>
  </KWBTouchableOpacity>
);
