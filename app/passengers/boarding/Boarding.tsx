/*
 * Scans tickets and, by the mode chosen in the footer, either hands the result back through
 * `ScanPage` or starts boarding. Boarding runs through `oneAtATime`, whose answer goes back to
 * `ScanPage`: `false` means that another ticket is still being dealt with.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import { sound } from '@/platform/sound';
import { vibration } from '@/platform/vibration';
import { strings } from '@/core/texts';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { ScanPage } from '@/ui/scanner';
import type { ScreenProps } from '@/ui/screen';
import { appStyles, useColors } from '@/ui/theme';
import { boardScanned } from './board';
import { oneAtATime } from './oneAtATime';

/**
 * The tabs appear in this order, and `Mode` is derived from the literal words that `as const`
 * keeps. A further mode would board until `onSuccess` handles it, as that tests for `find` alone.
 */
const modes = [
  { mode: 'find', title: 'action_finding', icon: 'ticket' },
  { mode: 'board', title: 'action_boarding', icon: 'sign-in' },
] as const;

type Mode = (typeof modes)[number]['mode'];

interface FooterProps {
  insets: EdgeInsets;
  mode: Mode;
  onChoose: (mode: Mode) => void;
}

function Footer({ insets, mode, onChoose }: FooterProps) {
  // The larger of inset and 5 counts, not their sum: an inset of 34 gives 34, none gives 5.
  const { grey1 } = useColors();
  return (
    <KWBView
      define="content"
      accessibilityRole="tablist"
      style={[appStyles.row, { paddingBottom: Math.max(insets.bottom, 5) }]}
    >
      {modes.map(({ mode: own, title, icon }) => (
        <KWBTouchableOpacity
          key={own}
          accessibilityRole="tab"
          aria-selected={own === mode}
          style={styles.tab}
          onPress={() => onChoose(own)}
        >
          <KWBIcon type="font-awesome" name={icon} define="link" color={own === mode ? undefined : grey1} />
          <KWBText as={own === mode ? 'label' : 'subtext'}>{strings(title)}</KWBText>
        </KWBTouchableOpacity>
      ))}
    </KWBView>
  );
}

/** At the door of the bus: each ticket that is held before the camera brings its passengers aboard. */
export default function Boarding(props: ScreenProps) {
  const [mode, setMode] = useState<Mode>('board');
  // Made once per page, because the lock and the current scan live in its closure. A new one on
  // each render would forget the scan under way and take the same ticket again.
  const [board] = useState(() =>
    oneAtATime((text, isOvertaken) => {
      // Sound and vibration come before the look-up and only for a scan that is taken; a repeated
      // or refused one stays silent.
      sound.play('scanned');
      vibration.vibrate();
      return boardScanned(text, isOvertaken);
    }),
  );
  return (
    <ScanPage
      {...props}
      onSuccess={(result, handBack) => (mode === 'find' ? handBack(result) : board(result.value))}
      renderFooter={(insets) => <Footer insets={insets} mode={mode} onChoose={setMode} />}
    />
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 60 },
});
