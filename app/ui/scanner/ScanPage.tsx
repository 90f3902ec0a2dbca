import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context';
import { vibration } from '@/platform/vibration';
import { answer, RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { KWBIcon, KWBText } from '../basics';
import { useScreen, type ScreenProps } from '../screen';
import { appStyles, colors, metrics } from '../theme';
import { ScannerView, shade, TorchButton } from './ScannerView';
import { useScanner, type ScanResult } from './useScanner';

interface ScanPageProps extends ScreenProps {
  /** Takes each code instead of handing the first one back, which `handBack` does. `false` lets the code wait. */
  onSuccess?: (result: ScanResult, handBack: (result: ScanResult) => void) => unknown;
  renderFooter?: (insets: EdgeInsets) => ReactNode;
}

const track = trackerOf('screen_scan_qr_code');

/** The whole screen as a scanner. It answers with the code, or with nothing when it is closed. */
export function ScanPage({ navigation, route, onSuccess, renderFooter }: ScanPageProps) {
  useScreen({ navigation, route });
  const insets = useSafeAreaInsets();
  const isDone = useRef(false);

  /** Codes read while the screen slides away come too late. */
  function handBack(result: ScanResult) {
    if (isDone.current) return;
    isDone.current = true;
    vibration.vibrate();
    answer<'ScanQRCode'>(result);
  }
  const scanner = useScanner((result) => (onSuccess ? onSuccess(result, handBack) : handBack(result)));
  const { isOpen, hasTorch, turnTorch } = scanner;

  function turnAndTrack() {
    turnTorch();
    track('click_button_torch', !hasTorch);
  }

  return (
    <View style={styles.page}>
      <ScannerView scanner={scanner} onAllow={() => track('click_button_allow')}>
        {isOpen && (
          <View style={styles.below}>
            {/* Enlarged, it would push the light below the page. */}
            <KWBText define="none" allowFontScaling={false} style={[appStyles.text, shade, styles.hint]}>
              {strings('text_align_qr_code')}
            </KWBText>
            <TorchButton scanner={{ ...scanner, turnTorch: turnAndTrack }} />
          </View>
        )}
        <KWBIcon
          name="close-outline"
          size={30}
          color={colors.white}
          accessibilityLabel={strings('button_close')}
          containerStyle={[appStyles.action, shade, styles.close, { top: insets.top + 5 }]}
          onPress={() => {
            RootNavigation.goBack();
            track('click_button_exit');
          }}
        />
      </ScannerView>
      {renderFooter?.(insets)}
    </View>
  );
}

/** Under the frame, also in a window that is wider than high. */
const BELOW = (metrics.heightScreen + Math.min(metrics.widthScreen, metrics.heightScreen - 120)) / 2 - 20;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  below: { position: 'absolute', top: BELOW, alignItems: 'center', gap: 5 },
  hint: { color: colors.white, textAlign: 'center', paddingHorizontal: 12 },
  close: { position: 'absolute', left: 5 },
});
