import { StyleSheet, View } from 'react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import type { Failure } from '@/core/http';
import { strings } from '@/core/texts';
import type { Issuing } from '@/data/documents';
import type { DocumentKind } from '@/domain/documents';
import { failureText, KWBButton, KWBIcon, KWBText } from '@/ui';
import { appStyles, colors, fonts } from '@/ui/theme';
import { printDocuments, printPapers } from './papers';

const ICON = 60;

const close = () => DialogAlertHolder.dismiss();

/** It stays until one of its buttons is pressed. */
const show = (children: React.ReactNode) =>
  DialogAlertHolder.alert('', '', [], { children, hideButtons: true, cancelable: false });

function Issued({ kind, onPrint }: { kind: DocumentKind; onPrint: () => void }) {
  return (
    <View style={styles.content}>
      <KWBIcon name="checkmark-circle-outline" size={ICON} color={colors.green} />
      <KWBText define="none" style={[styles.title, { color: colors.green }]}>
        {`Xuất ${kind.word} điện tử thành công`}
      </KWBText>
      <View style={styles.buttons}>
        <KWBButton type="outline" title={strings('button_close')} containerStyle={styles.button} onPress={close} />
        <KWBButton
          title={strings(kind.name === 'eTicket' ? 'action_print_ticket' : 'action_print_invoice')}
          containerStyle={styles.button}
          onPress={() => {
            close();
            onPrint();
          }}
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
      <KWBButton title={strings('button_close')} onPress={close} />
    </View>
  );
}

/** What became of issuing the document. */
export function tellIssued(kind: DocumentKind, issuing: Issuing) {
  if (issuing.kind === 'refused') show(<Refused failure={issuing.failure} />);
  if (issuing.kind !== 'issued') return;
  const { pdf, ids } = issuing;
  show(<Issued kind={kind} onPrint={() => (pdf ? printPapers(pdf) : void printDocuments(kind, ids))} />);
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 15 },
  title: { fontFamily: fonts.bold, fontSize: 20, textAlign: 'center' },
  reason: { textAlign: 'center' },
  buttons: { ...appStyles.row, alignSelf: 'stretch', gap: 10 },
  button: { flex: 1 },
});
