import { StyleSheet, View } from 'react-native';
import type { Failure } from '@/core/http';
import { strings } from '@/core/texts';
import type { Issuing } from '@/data/documents';
import type { DocumentKind } from '@/domain/documents';
import { failureText, KWBIcon, KWBText } from '@/ui';
import { AnswerButton, showQuestion } from '@/ui/dialog';
import { appStyles, colors, fonts } from '@/ui/theme';
import { printDocuments, printPapers } from './papers';

const ICON = 60;

function Issued({ kind, onPrint }: { kind: DocumentKind; onPrint: () => void }) {
  return (
    <View style={styles.content}>
      <KWBIcon name="checkmark-circle-outline" size={ICON} color={colors.green} />
      <KWBText define="none" style={[styles.title, { color: colors.green }]}>
        {`Xuất ${kind.word} điện tử thành công`}
      </KWBText>
      <View style={styles.buttons}>
        <AnswerButton type="outline" title={strings('button_close')} containerStyle={styles.button} />
        <AnswerButton
          title={strings(kind.name === 'eTicket' ? 'action_print_ticket' : 'action_print_invoice')}
          containerStyle={styles.button}
          onPress={onPrint}
        />
      </View>
    </View>
  );
}

const WRONG_TAX_CODE = 'Bạn không thể xuất hóa đơn do Mã số thuế không phù hợp';

/** A service that refuses without a word does so for the seller's tax code. */
const reasonOf = (failure: Failure) =>
  failure.kind === 'refused' && !failure.message ? WRONG_TAX_CODE : failureText(failure);

function Refused({ failure }: { failure: Failure }) {
  return (
    <View style={styles.content}>
      <KWBIcon name="alert-circle-outline" size={ICON} color={colors.cherry} />
      <KWBText define="none" style={[styles.title, { color: colors.cherry }]}>
        Lỗi xuất thất bại
      </KWBText>
      <KWBText as="text" style={styles.reason}>
        {reasonOf(failure)}
      </KWBText>
      <AnswerButton title={strings('button_close')} />
    </View>
  );
}

/** What became of issuing the document. It stays until one of its buttons is pressed. */
export function tellIssued(kind: DocumentKind, issuing: Issuing) {
  if (issuing.kind === 'refused') showQuestion(<Refused failure={issuing.failure} />, { cancelable: false });
  if (issuing.kind !== 'issued') return;
  const { pdf, ids } = issuing;
  const print = () => (pdf ? printPapers(pdf) : void printDocuments(kind, ids));
  showQuestion(<Issued kind={kind} onPrint={print} />, { cancelable: false });
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 15 },
  title: { fontFamily: fonts.bold, fontSize: 20, textAlign: 'center' },
  reason: { textAlign: 'center' },
  buttons: { ...appStyles.row, alignSelf: 'stretch', gap: 10 },
  button: { flex: 1 },
});
