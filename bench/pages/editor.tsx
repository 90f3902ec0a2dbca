import { useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { strings } from '@/core/texts';
import { createDesk, DeskContext } from '@/ticket/editor/desk';
import { createEditor } from '@/ticket/editor/drafts/editor';
import { contextWith, methods, offerWith, openWith, ticketWith } from '@/ticket/editor/drafts/testing';
import { Form } from '@/ticket/editor/Form';
import {
  KWBAreaInput,
  KWBChip,
  KWBIcon,
  KWBItemInput,
  KWBRadio,
  KWBRollView,
  KWBScrollView,
  KWBSpaceInput,
  KWBText,
  KWBTextInput,
  type KWBTextInputProps,
} from '@/ui';
import { appStyles } from '@/ui/theme';
import { formBench } from './forms';

const seats = Array.from({ length: 10 }, (_, index) => `A${10 + index}`);
const tickets = seats.map((seat, index) => ticketWith({ id: String(index + 1), seatInfo: `${seat}|1|1|${index}` }));
const context = contextWith(['11079', '11082', '11130', '11181']);
const nothing = () => undefined;
const none = () => [];

/** The editor on ten tickets, with every answer at hand. */
function Editor() {
  const [desk] = useState(() => {
    const offer = offerWith();
    const editor = createEditor(context, openWith(context), tickets, methods.agent);
    return createDesk(editor, { ...offer, offices: none, agents: none });
  });
  return (
    <DeskContext value={desk}>
      <Form />
    </DeskContext>
  );
}

const chevron = <KWBIcon name="chevron-down-outline" size={20} />;
const unit = <KWBText style={appStyles.text}>(x10) đ</KWBText>;

const manner: KWBTextInputProps = {
  header: true,
  editable: true,
  disabled: false,
  clearable: true,
  maxLength: 30,
  autoCapitalize: 'words',
  returnKeyType: 'next',
  submitBehavior: 'submit',
  action: 'next',
  onAction: nothing,
  onFocus: nothing,
};

/** Each input holds its own text. */
function Typed({
  Input,
  title,
  start = '',
}: {
  Input: ComponentType<KWBTextInputProps>;
  title: string;
  start?: string;
}) {
  const [value, setValue] = useState(start);
  const isAmount = Input === KWBSpaceInput;
  return (
    <View style={{ marginTop: 15 }}>
      <Input
        {...manner}
        {...(isAmount ? { label: title, renderPredicate: unit } : { title })}
        placeholder={title}
        value={value}
        onChangeText={setValue}
      />
    </View>
  );
}

const texts = ['Người gọi', 'Tên người gọi', 'Điện thoại', 'Họ tên', 'Email', 'CCCD', 'Đón', 'Trả', 'Mã vé'];
const choices = ['Ngày sinh', 'Điểm đi', 'Điểm đến', 'Loại vé', 'Thanh toán', 'Đại lý'];
const surcharges = ['Giảm giá', 'Phụ thu', 'Đón', 'Trung chuyển đón', 'Trả', 'Trung chuyển trả', 'Tiền ăn'];
const labels = ['Người gọi', 'Hành khách', 'Đón/trả', 'Giá vé', 'Phụ thu', 'Vé', 'Thanh toán'];

/** The bare minimum: the same fields, each on its own. */
const Fields = () => (
  <KWBScrollView>
    <View style={{ padding: 15 }}>
      <KWBRollView horizontal>
        {seats.map((seat) => (
          <KWBChip key={seat} title={seat} onRemove={nothing} />
        ))}
      </KWBRollView>
      {labels.map((label) => (
        <KWBText key={label} define="label" style={appStyles.label}>
          {label}
        </KWBText>
      ))}
      {texts.map((title) => (
        <Typed key={title} Input={KWBTextInput} title={title} />
      ))}
      <Typed Input={KWBAreaInput} title="Ghi chú" />
      {choices.map((title) => (
        <KWBItemInput key={title} header title={title} value="Bến A" renderPredicate={chevron} />
      ))}
      {['Đón', 'Đón T/C', 'Trả', 'Trả T/C'].map((title) => (
        <KWBRadio key={title} title={title} onPress={nothing} />
      ))}
      {[...seats, ...surcharges].map((title) => (
        <Typed key={title} Input={KWBSpaceInput} title={title} start="300.000" />
      ))}
    </View>
  </KWBScrollView>
);

const bench = formBench({
  app: { page: <Editor />, name: strings('input_full_name') },
  bare: { page: <Fields />, name: 'Họ tên' },
});

Object.assign(window, { bench });
