import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { shownAmount } from '@/domain/payments';
import { Bold, KWBButton, KWBText, KWBView } from '@/ui';
import { appStyles, useColors } from '@/ui/theme';
import { useDesk, useView } from './desk';
import { isIssued, isOneGroup } from './document/draft';
import { isIssuable } from './document/rules';
import { isShown } from './drafts/context';

/** What the passengers pay altogether. */
const Total = memo(function Total() {
  const { isVisible, isUnknown, total } = useView((view) => ({
    isVisible: isShown(view, 'totalFareConfig'),
    isUnknown: view.isPricing || view.isPriceUnknown,
    total: view.total,
  }));
  if (!isVisible) return null;
  return (
    <View style={styles.total}>
      <KWBText as="text">{strings('text_total_price').toUpperCase()}</KWBText>
      <Bold as="text">{isUnknown ? '–' : `${shownAmount(total)} đ`}</Bold>
    </View>
  );
});

interface FooterProps {
  onCancel: () => void;
  onSave: () => void;
  onIssue: () => void;
  onPrint: () => void;
  onExit: () => void;
}

const CancelButton = observer(function CancelButton({ onCancel }: FooterProps) {
  const { sending } = useDesk();
  const { danger } = useColors();
  const { isPossible } = useView((view) => ({
    isPossible: view.mode === 'detail' && !view.isMakerPaid && !view.isDenied,
  }));
  if (!isPossible) return null;
  return (
    <KWBButton
      type="clear"
      title={strings('button_cancel_ticket')}
      titleStyle={{ color: danger }}
      disabled={sending.isBusy}
      onPress={onCancel}
    />
  );
});

const issueTexts = {
  eTicket: ['button_publish_e_ticket', 'button_export_e_ticket'],
  bill: ['button_publish_invoice', 'button_export_invoice'],
} as const;

/** Issues the tickets' document, and prints it from then on. */
const DocumentButton = observer(function DocumentButton({ onIssue, onPrint }: FooterProps) {
  const { sending } = useDesk();
  const { isPossible, kind, isDone, isReady } = useView((view) => ({
    isPossible:
      view.document.isUsed && view.isGranted(view.document.kind.right) && isOneGroup(view.document, view.drafts),
    kind: view.document.kind.name,
    isDone: isIssued(view.document),
    isReady: isIssuable(view),
  }));
  if (!isPossible) return null;
  const [issue, print] = issueTexts[kind];
  if (isDone) return <KWBButton type="outline" title={strings(print)} disabled={sending.isBusy} onPress={onPrint} />;
  return (
    <KWBButton
      type={isReady ? 'outline' : undefined}
      title={strings(issue)}
      disabled={!isReady || sending.isBusy}
      onPress={onIssue}
    />
  );
});

const MainButton = observer(function MainButton({ onSave, onExit }: FooterProps) {
  const { sending } = useDesk();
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
      isSave={title === 'button_update'}
      disabled={isClosed || (isPaying && isDenied)}
      loading={sending.isBusy}
      containerStyle={styles.main}
      onPress={press}
    />
  );
});

export const Footer = (props: FooterProps) => (
  <KWBView define="footer" style={[appStyles.footer, styles.footer]}>
    <Total />
    <DocumentButton {...props} />
    <View style={styles.buttons}>
      <CancelButton {...props} />
      <MainButton {...props} />
    </View>
  </KWBView>
);

const styles = StyleSheet.create({
  footer: { flexDirection: 'column', alignItems: 'stretch', gap: 10 },
  total: { ...appStyles.row, justifyContent: 'space-between' },
  buttons: { ...appStyles.row, gap: 10 },
  main: { flex: 1 },
});
