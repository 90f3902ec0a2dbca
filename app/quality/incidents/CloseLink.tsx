import { KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles } from '@/ui/theme';

/** Stands at the right of a sheet's title. */
export const CloseLink = ({ onPress }: { onPress: () => void }) => (
  <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} style={{ paddingHorizontal: 15 }} onPress={onPress}>
    <KWBText define="active" style={[appStyles.heading, { textDecorationLine: 'underline' }]}>
      Đóng
    </KWBText>
  </KWBTouchableOpacity>
);
