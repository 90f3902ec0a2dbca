import { RootNavigation } from '@/core/navigation';
import { KWBHandler } from '@/core/system';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { KWBButton, KWBContainer, KWBScaleImage, KWBScrollView, KWBText, KWBView } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, metrics } from '@/ui/theme';

const track = trackerOf('screen_empty');

/** Remote records name it for what this version of the app cannot show. */
export default function Empty({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <KWBScrollView autoFocus={false} contentContainerStyle={{ padding: 15 }} showsVerticalScrollIndicator={false}>
        <KWBScaleImage source="ic_not_found_2" width={metrics.widthScreen - 30} />
        <KWBText as="title" style={below}>
          {strings('text_opps')}
        </KWBText>
        <KWBText as="text" style={below}>
          {strings('text_not_found')}
        </KWBText>
      </KWBScrollView>
      <KWBView define="footer" style={appStyles.footer}>
        <KWBButton
          type="clear"
          title={strings('button_home')}
          onPress={() => {
            RootNavigation.goHome();
            track('click_button_home');
          }}
        />
        <KWBButton
          title={strings('button_update')}
          onPress={() => {
            KWBHandler.openAppIntoStore();
            track('click_button_update');
          }}
        />
      </KWBView>
    </KWBContainer>
  );
}

const below = { marginTop: 15 };
