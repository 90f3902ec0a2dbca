import { Platform } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { KWBIcon, KWBTouchableOpacity, KWBView } from '../basics';
import { appStyles } from '../theme';

/** The header's left side on screens that open like a dialog: they are closed, not left backwards. */
export function renderHeaderBackImage({ tintColor }: { tintColor?: string }) {
  const image = <KWBIcon type="ionicon" name="close-outline" size={30} color={tintColor} />;
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings('button_close')}
      onPress={RootNavigation.goBack}
    >
      {Platform.OS === 'ios' ? <KWBView style={[appStyles.action, { marginLeft: 5 }]}>{image}</KWBView> : image}
    </KWBTouchableOpacity>
  );
}
