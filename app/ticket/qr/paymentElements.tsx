import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { copyText } from '@/core/system';
import { strings, type TextKey } from '@/core/texts';
import { KWBIcon, KWBShadow, KWBText, KWBTouchableOpacity, useLargeTexts } from '@/ui';
import { QRCode } from '@/ui/qrCode';
import { appStyles, colors, fonts, metrics } from '@/ui/theme';

/** As wide as a phone allows, yet whole on the screen of a tablet that lies on its side. */
const WIDTH = Math.min(metrics.widthScreen, metrics.heightScreen * 0.7);
const BOX = WIDTH - 120;
const CODE = WIDTH - 150;

export const Title = ({ text }: { text: TextKey }) => (
  <KWBText as="title" style={styles.centred}>
    {strings(text)}
  </KWBText>
);

/** The code, or a sign that it is on its way. */
export const CodeBox = ({ code, children }: { code?: string; children?: ReactNode }) => (
  <KWBShadow style={styles.box}>
    {code ? (
      <QRCode value={code} size={CODE} accessibilityLabel={strings('text_scan_qr_to_pay')} />
    ) : (
      !children && <ActivityIndicator />
    )}
    {children}
  </KWBShadow>
);

export const Amount = ({ text, value }: { text: TextKey; value?: number | string }) => (
  <KWBText as="text" style={styles.centred}>
    {`${strings(text)}: `}
    <KWBText as="highlight">{`${FormatUtil.formatNumberShortCurrency(value)} đ`}</KWBText>
  </KWBText>
);

interface FactProps {
  label: TextKey;
  value?: string;
  isCopied?: boolean;
}

/** A line of account or transfer data. The hint boxes are light in both schemes, so their texts stay dark. */
export function Fact({ label, value = '', isCopied = false }: FactProps) {
  const isLarge = useLargeTexts();
  return (
    <KWBTouchableOpacity
      accessibilityRole={isCopied ? 'button' : undefined}
      disabled={!isCopied || value === ''}
      style={[styles.fact, isLarge && styles.stacked]}
      onPress={() => void copyText(value)}
    >
      <KWBText style={[appStyles.heading, styles.label, isLarge && styles.whole]}>{strings(label)}</KWBText>
      <KWBText style={[appStyles.heading, styles.value]}>{value}</KWBText>
      {isCopied && <KWBIcon name="copy-outline" size={18} color={colors.primaryColor} />}
    </KWBTouchableOpacity>
  );
}

export const styles = StyleSheet.create({
  column: { alignItems: 'center', padding: 15, gap: 15 },
  box: { width: BOX, height: BOX, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
  centred: { textAlign: 'center' },
  hint: { alignSelf: 'stretch', padding: 15, borderRadius: 8, gap: 10 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  /** Enlarged, an account number has a line of its own. */
  stacked: { flexWrap: 'wrap', rowGap: 0 },
  whole: { width: '100%' },
  label: { color: colors.smoke },
  value: { flex: 1, textAlign: 'right', fontFamily: fonts.medium },
});
