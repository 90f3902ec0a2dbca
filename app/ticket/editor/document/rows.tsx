import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { strings } from '@/core/texts';
import type { BuyerTexts, DocumentKind } from '@/domain/documents';
import { shownAmount } from '@/domain/payments';
import { KWBCheckBox, KWBText, KWBTextInput, type KWBTextInputProps } from '@/ui';
import { ChoiceField, MoneyField, TextField, Toggle } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { useDesk, useTexts, useView } from '../desk';
import { documentAmount, documentFormLabel, documentRate, formNumberOf, isDocumentLocked, isOneGroup } from './draft';
import type { DocumentError } from './changes';
import { sumOf } from '../drafts/money';
import type { EditorView } from '../drafts/view';
import { openFormNumbers, openForms, openSellers } from './lists';
import { above, HalfRadio, pair, type Row } from '../rows/fields';

interface KindTexts {
  name: string;
  formTitle: string;
  form: string;
  details: string;
  formNumber: () => string;
  amount: string;
  total: string;
}

const texts: Record<DocumentKind['name'], KindTexts> = {
  eTicket: {
    name: 'Vé điện tử',
    formTitle: 'Mẫu vé điện tử',
    form: 'Mẫu vé điện tử',
    details: 'Hiện chi tiết mẫu vé điện tử',
    formNumber: () => strings('input_invoice_number_form'),
    amount: 'Tiền VĐT',
    total: 'Tổng tiền VĐT',
  },
  bill: {
    name: 'Hóa đơn điện tử',
    formTitle: 'Mẫu hóa đơn',
    form: 'Mẫu hóa đơn điện tử',
    details: 'Hiện chi tiết hóa đơn điện tử',
    formNumber: () => 'Ký hiệu',
    amount: 'Tiền HĐ',
    total: 'Tổng tiền HĐ',
  },
};

const isLocked = ({ document, drafts }: EditorView) => isDocumentLocked(document, drafts);

/** A document is wanted, and it can be the same for all tickets. */
const isOffered = ({ document, drafts }: EditorView) => document.isRequested && isOneGroup(document, drafts);

const Label = ({ text }: { text: string }) => (
  <KWBText as="label" role="heading" style={above.section}>
    {text}
  </KWBText>
);

const RequestRow: Row = memo(function RequestRow() {
  const desk = useDesk();
  const { isRequested, isFixed } = useView((view) => ({
    isRequested: view.document.isRequested,
    isFixed: isLocked(view) || !view.document.mayRequest,
  }));
  return (
    <View style={above.section}>
      <KWBCheckBox
        title="Yêu cầu xuất chứng từ"
        checked={isRequested}
        disabled={isFixed}
        onPress={() => desk.dispatch({ type: 'documentRequested', isRequested: !isRequested })}
      />
    </View>
  );
});

/** Which kind it is follows from the trip. */
const KindRow: Row = memo(function KindRow() {
  const { isVisible, kind } = useView(({ document }) => ({
    isVisible: document.isRequested,
    kind: document.kind.name,
  }));
  if (!isVisible) return null;
  return (
    <View role="radiogroup" style={[pair, above.field]}>
      <HalfRadio disabled title={texts.bill.name} checked={kind === 'bill'} />
      <HalfRadio disabled title={texts.eTicket.name} checked={kind === 'eTicket'} />
    </View>
  );
});

const FormRow: Row = memo(function FormRow() {
  const desk = useDesk();
  const { isVisible, kind, ...shown } = useView((view) => ({
    isVisible: isOffered(view),
    kind: view.document.kind.name,
    value: view.document.form && documentFormLabel(view.document.kind, view.document.form),
    isLocked: isLocked(view),
  }));
  if (!isVisible) return null;
  return (
    <>
      <Label text={texts[kind].name} />
      <ChoiceField
        {...shown}
        name="documentForm"
        title={texts[kind].formTitle}
        placeholder={texts[kind].form}
        style={above.field}
        onOpen={() => openForms(desk)}
      />
    </>
  );
});

const DetailSwitch: Row = memo(function DetailSwitch() {
  const desk = useDesk();
  const { isVisible, isOpen, kind } = useView((view) => ({
    isVisible: isOffered(view),
    isOpen: view.document.isOpen,
    kind: view.document.kind.name,
  }));
  if (!isVisible) return null;
  const { details } = texts[kind];
  return (
    <View style={[styles.switch, above.field]}>
      <KWBText as="text" style={styles.details}>
        {details}
      </KWBText>
      <Toggle label={details} isOn={isOpen} onTurn={() => desk.dispatch({ type: 'detailsTurned' })} />
    </View>
  );
});

interface ChoiceLook {
  name: DocumentError & ('sellerTaxCode' | 'formNumber');
  title: (kind: DocumentKind['name']) => string;
  placeholder: 'placeholder_select_mst' | 'placeholder_select_invoice_number';
  value: (view: EditorView) => string;
  open: typeof openForms;
}

const choice = ({ name, title, placeholder, value, open }: ChoiceLook): Row =>
  memo(function DocumentChoice() {
    const desk = useDesk();
    const { kind, ...shown } = useView((view) => ({
      kind: view.document.kind.name,
      value: value(view),
      isLocked: isLocked(view),
      error: view.errors[name],
    }));
    return (
      <ChoiceField
        {...shown}
        name={name}
        title={title(kind)}
        placeholder={strings(placeholder)}
        style={above.field}
        onOpen={() => open(desk)}
      />
    );
  });

interface TextLook extends Pick<KWBTextInputProps, 'maxLength' | 'keyboardType' | 'autoCapitalize'> {
  title: string | (() => string);
  /** The title, unless told otherwise. */
  placeholder?: string;
}

const typed = (field: keyof BuyerTexts, { title: titled, placeholder, ...look }: TextLook): Row =>
  memo(function DocumentText() {
    const desk = useDesk();
    const shown = useTexts((view) => ({
      value: view.document.buyer[field],
      isLocked: isLocked(view),
      error: field === 'receiverEmail' || field === 'buyerIdNum' ? view.errors[field] : undefined,
    }));
    const title = typeof titled === 'string' ? titled : titled();
    return (
      <TextField
        title={title}
        placeholder={placeholder ?? title}
        {...look}
        {...shown}
        name={field}
        clearable={false}
        style={above.field}
        onChangeText={(text) => desk.dispatch({ type: 'documentTyped', field, text })}
      />
    );
  });

const buyerTypes = [
  ['corporate', 'Doanh nghiệp'],
  ['personal', 'Cá nhân'],
] as const;

const BuyerType: Row = memo(function BuyerType() {
  const desk = useDesk();
  const { buyerType, disabled } = useTexts((view) => ({
    buyerType: view.document.buyer.buyerType,
    disabled: isLocked(view),
  }));
  return (
    <View style={above.field}>
      <KWBText as="heading">Đối tượng</KWBText>
      <View role="radiogroup" style={[pair, styles.buyer]}>
        {buyerTypes.map(([type, title]) => (
          <HalfRadio
            key={type}
            title={title}
            checked={buyerType === type}
            disabled={disabled}
            onPress={() => desk.dispatch({ type: 'documentTyped', field: 'buyerType', text: type })}
          />
        ))}
      </View>
    </View>
  );
});

/** Who gets the bill; an e-ticket names the passenger. */
const buyerRows: readonly Row[] = [
  BuyerType,
  typed('buyerTaxCode', { title: () => strings('input_buyer_tax_code'), maxLength: 14 }),
  typed('buyerName', { title: 'Họ và tên người mua', autoCapitalize: 'words' }),
  typed('buyerBrand', { title: 'Đơn vị mua' }),
  typed('buyerAddress', { title: 'Địa chỉ công ty' }),
  typed('buyerBankNum', { title: 'Số tài khoản', keyboardType: 'number-pad', maxLength: 20 }),
  typed('receiverEmail', { title: 'Email nhận hóa đơn', keyboardType: 'email-address', autoCapitalize: 'none' }),
  typed('buyerIdNum', {
    title: 'Số CCCD',
    placeholder: 'Số CCCD của người mua',
    keyboardType: 'number-pad',
    maxLength: 12,
  }),
];

const TaxRow: Row = memo(function TaxRow() {
  const desk = useDesk();
  const { rate, ...shown } = useView((view) => ({
    rate: documentRate(view.document, view.first),
    isLocked: isLocked(view),
  }));
  return (
    <TextField
      {...shown}
      name="taxRate"
      title={strings('input_tax')}
      placeholder={strings('placeholder_tax')}
      keyboardType="number-pad"
      returnKeyType="done"
      maxLength={3}
      clearable={false}
      value={FormatUtil.formatNumberShortCurrency(rate)}
      style={above.field}
      onChangeText={(text) => desk.dispatch({ type: 'taxTyped', text })}
      onBlur={() => desk.dispatch({ type: 'taxLeft' })}
    />
  );
});

const AmountRows: Row = memo(function AmountRows() {
  const desk = useDesk();
  const { kind, total, ...shown } = useView((view) => ({
    kind: view.document.kind.name,
    amount: documentAmount(view.document, view.first),
    total: sumOf(view.drafts, (draft) => documentAmount(view.document, draft)),
    isLocked: view.document.kind.name === 'bill' || isLocked(view),
    error: view.errors.documentAmount,
  }));
  return (
    <>
      <MoneyField
        {...shown}
        name="documentAmount"
        title={texts[kind].amount}
        placeholder={texts[kind].amount}
        returnKeyType="done"
        style={above.field}
        onChangeText={(text) => desk.dispatch({ type: 'documentAmountTyped', text })}
      />
      <KWBTextInput
        header
        disabled
        editable={false}
        clearable={false}
        title={texts[kind].total}
        value={`${shownAmount(Math.round(total))} đ`}
        style={above.field}
      />
    </>
  );
});

const first: readonly Row[] = [
  choice({
    name: 'sellerTaxCode',
    title: () => strings('input_seller_tax_code'),
    placeholder: 'placeholder_select_mst',
    value: ({ document }) => document.sellerTaxCode,
    open: openSellers,
  }),
  choice({
    name: 'formNumber',
    title: (kind) => texts[kind].formNumber(),
    placeholder: 'placeholder_select_invoice_number',
    value: ({ document }) => formNumberOf(document),
    open: openFormNumbers,
  }),
];
const last: readonly Row[] = [TaxRow, AmountRows, typed('note', { title: 'Ghi chú cho kế toán' })];

const details: Record<DocumentKind['name'], readonly Row[]> = {
  eTicket: [...first, ...last],
  bill: [...first, ...buyerRows, ...last],
};

const Details: Row = memo(function Details() {
  const { isOpen, kind } = useView(({ document }) => ({ isOpen: document.isOpen, kind: document.kind }));
  if (!isOpen) return null;
  return (
    <>
      <Label text={`Thông tin ${kind.word} điện tử`} />
      {details[kind.name].map((Part, index) => (
        <Part key={index} />
      ))}
    </>
  );
});

const rows: readonly Row[] = [RequestRow, KindRow, FormRow, DetailSwitch, Details];

/** The e-ticket or bill of the tickets, in companies that issue them. */
export const DocumentRows: Row = memo(function DocumentRows() {
  const { isUsed } = useDesk().view().document;
  return isUsed && rows.map((Part, index) => <Part key={index} />);
});

const styles = StyleSheet.create({
  buyer: { marginTop: 10 },
  switch: { ...appStyles.row, gap: 15 },
  details: { flex: 1 },
});
