import { useState } from 'react';
import { View } from 'react-native';
import { ask, RootNavigation } from '@/core/navigation';
import { loginBanners } from '@/core/settings';
import { KWBButton, KWBPrinter, KWBReadQRCode, KWBText } from '@/ui';
import type { ScanResult } from '@/ui/scanner';
import { appStyles } from '@/ui/theme';
import { Opened } from './Held';
import type { Sample } from './sample';

/** The camera stays closed until somebody wants to see it. */
function Reader() {
  const [isOpen, setOpen] = useState(false);
  const [codes, setCodes] = useState<string[]>([]);
  return (
    <View>
      <KWBButton type="outline" title="Đọc mã" testID="open-Đọc mã" onPress={() => setOpen(!isOpen)} />
      <KWBText define="subtext" style={appStyles.blockquote} testID="value-Đọc mã">
        {JSON.stringify(codes)}
      </KWBText>
      {isOpen && (
        <View style={{ height: 320 }}>
          <KWBReadQRCode onScanned={({ value }) => setCodes((read) => [...read, value])} />
        </View>
      )}
    </View>
  );
}

function Scan() {
  const [answers, setAnswers] = useState<(ScanResult | null)[]>([]);
  async function scan() {
    const answer = (await ask('ScanQRCode')) ?? null;
    setAnswers((former) => [...former, answer]);
  }
  return (
    <View>
      <KWBButton type="outline" title="Quét mã" testID="open-Quét mã" onPress={() => void scan()} />
      <KWBText define="subtext" style={appStyles.blockquote} testID="value-Quét mã">
        {JSON.stringify(answers)}
      </KWBText>
    </View>
  );
}

const openPage = () =>
  RootNavigation.navigate('Web', {
    isOrientation: true,
    uri: loginBanners[0]?.link,
  });

export const deviceSamples = {
  KWBPrinter: {
    sheet: (
      <Opened title="Chọn máy in" initial={null}>
        {(ref) => <KWBPrinter ref={ref} title="Chọn máy in" />}
      </Opened>
    ),
  },
  KWBReadQRCode: { closed: <Reader /> },
};

/** Screens that any part of the app may open. */
export const screenSamples: Record<string, Sample> = {
  ScanQRCode: { answer: <Scan /> },
  Web: { banner: <KWBButton type="outline" title="Trang web" testID="open-Trang web" onPress={openPage} /> },
  Empty: {
    page: (
      <KWBButton
        type="outline"
        title="Không tìm thấy"
        testID="open-Không tìm thấy"
        onPress={() => RootNavigation.navigate('Empty')}
      />
    ),
  },
};
