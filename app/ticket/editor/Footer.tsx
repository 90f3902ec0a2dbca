import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { shownAmount } from '@/domain/payments';
import { KWBButton, KWBText, KWBView } from '@/ui';
import { appStyles, fonts, helpers, useScheme } from '@/ui/theme';
import { useView } from './desk';
import { isShown } from './drafts/view';

/** What the passengers pay altogether. */
const Total = memo(function Total() {
  const { isVisible, total } = useView((view) => ({
    isVisible: isShown(view, 'totalFareConfig'),
    total: view.total,
  }));
  if (!isVisible) return null;
  return (
    <View style={styles.total}>
      <KWBText define="text" style={appStyles.text}>
        {strings('text_total_price').toUpperCase()}
      </KWBText>
      <KWBText define="text" style={[appStyles.text, { fontFamily: fonts.bold }]}>
        {`${shownAmount(total)} đ`}
      </KWBText>
    </View>
  );
});

interface FooterProps {
  isBusy: boolean;
  onCancel: () => void;
  onSave: () => void;
  onExit: () => void;
}

function CancelButton({ isBusy, onCancel }: FooterProps) {
  const { badge } = helpers('elements', useScheme()).colors;
  const { isPossible } = useView((view) => ({
    isPossible: view.mode === 'detail' && !view.isMakerPaid && !view.isDenied,
  }));
  if (!isPossible) return null;
  return (
    <KWBButton
      type="clear"
      title={strings('button_cancel_ticket')}
      titleStyle={{ color: badge }}
      disabled={isBusy}
      onPress={onCancel}
    />
  );
}

function MainButton({ isBusy, onSave, onExit }: FooterProps) {
  const { mode, isDenied, isClosed } = useView(({ mode, isDenied, isClosed }) => ({
    mode,
    isDenied,
    isClosed,
  }));
  const isPaying = mode === 'pay';
  const [title, press] = isPaying
    ? (['button_pay', onSave] as const)
    : isDenied
      ? (['button_back', onExit] as const)
      : (['button_update', onSave] as const);
  return (
    <KWBButton
      title={strings(title)}
      disabled={isClosed || (isPaying && isDenied)}
      loading={isBusy}
      containerStyle={styles.main}
      onPress={press}
    />
  );
}

/** From left to right. */
const buttons: readonly ((props: FooterProps) => ReactNode)[] = [CancelButton, MainButton];

export const Footer = (props: FooterProps) => (
  <KWBView define="footer" style={[appStyles.footer, styles.footer]}>
    <Total />
    <View style={styles.buttons}>
      {buttons.map((Button) => (
        <Button key={Button.name} {...props} />
      ))}
    </View>
  </KWBView>
);

const styles = StyleSheet.create({
  footer: { flexDirection: 'column', alignItems: 'stretch', gap: 10 },
  total: { ...appStyles.row, justifyContent: 'space-between' },
  buttons: { ...appStyles.row, gap: 10 },
  main: { flex: 1 },
});
