import { useRef } from 'react';
import {
  KWBActionSheet,
  KWBAreaInput,
  KWBBottomSheet,
  KWBButton,
  KWBCodeInput,
  KWBDateMultiplePicker,
  KWBDatePicker,
  KWBDateSinglePicker,
  KWBHintPicker,
  KWBInputPicker,
  KWBItemInput,
  KWBItemPicker,
  KWBPeriodPicker,
  KWBPhasePicker,
  KWBSearchBar,
  KWBSearchBox,
  KWBSpaceInput,
  KWBText,
  KWBTextInput,
  KWBTimePicker,
  type ActionSheetHandle,
  type SheetHandle,
} from '@/ui';
import type { DateRange } from '@/domain/dates';
import { FormBody, NewPassword, newPasswordRules, useForm } from '@/ui/form';
import { Held, Opened } from './Held';
import { LONG_NAME, people, vehicles } from './sample';

const noDates: DateRange = { fromDate: '', toDate: '' };
const window = { minDate: '2024-03-01', maxDate: '2024-05-31' };

function Actions() {
  const sheet = useRef<ActionSheetHandle>(null);
  const rows = [
    {
      type: 'ionicon',
      name: 'call-outline',
      color: '#0061C5',
      size: 25,
      title: 'Gọi tài xế',
      subtitle: '0905 122 000',
    },
    { image: 'ic_print_ticket', title: 'In vé', selected: true },
    {
      title: LONG_NAME,
      size: 24,
      style: { borderRadius: 4, backgroundColor: '#27AE60', textColor: '#FFFFFF' },
      status: 1,
    },
    { type: 'ionicon', name: 'trash-outline', color: '#FF3B3B', size: 25, title: 'Hủy chuyến' },
  ];
  return (
    <>
      <KWBButton type="outline" title="Thao tác" onPress={() => sheet.current?.show('Chuyến 07:00', '', rows)} />
      <KWBActionSheet ref={sheet} />
    </>
  );
}

function Hints() {
  const hints = useRef<SheetHandle>(null);
  return (
    <Held initial="">
      {(text, set) => (
        <KWBHintPicker
          ref={hints}
          source={people}
          map={{ text: 'name' }}
          value={text}
          onPicked={({ name }) => set(name)}
        >
          <KWBTextInput
            title="Hành khách"
            placeholder="Nhập tên"
            value={text}
            onChangeText={set}
            onFocus={() => hints.current?.show()}
          />
        </KWBHintPicker>
      )}
    </Held>
  );
}

const typed = (props: Parameters<typeof KWBTextInput>[0], initial = '') => (
  <Held initial={initial}>{(text, set) => <KWBTextInput {...props} value={text} onChangeText={set} />}</Held>
);

const twoColumns = [
  ['text_password_rule_4', 'text_password_rule_5'],
  ['text_password_rule_6', 'text_password_rule_7'],
] as const;

function Passwords({ isLocked = false }) {
  const form = useForm(() => ({ values: { newPassword: '', confirmPassword: '' }, rules: newPasswordRules }));
  return (
    <FormBody form={form}>
      <NewPassword
        form={form}
        isLocked={isLocked}
        password={{ title: 'Mật khẩu mới', isRequired: true }}
        confirmation={{ title: 'Nhập lại mật khẩu mới', isRequired: true }}
        signs={twoColumns}
      />
      <KWBButton type="outline" title="Kiểm tra" onPress={() => form.check()} />
    </FormBody>
  );
}

export const fieldSamples = {
  NewPassword: { empty: <Passwords />, locked: <Passwords isLocked /> },
  KWBActionSheet: { rows: <Actions /> },
  KWBBottomSheet: {
    owned: (
      <Held initial={false}>
        {(isOpen, set) => (
          <>
            <KWBButton type="outline" title="Tấm dưới" onPress={() => set(true)} />
            <KWBBottomSheet isVisible={isOpen} title="Tấm dưới" onBackdropPress={() => set(false)}>
              <KWBText define="text">{LONG_NAME}</KWBText>
            </KWBBottomSheet>
          </>
        )}
      </Held>
    ),
  },
  KWBTextInput: {
    empty: typed({ title: 'Tên đăng nhập', placeholder: 'Nhập tên đăng nhập' }),
    filled: typed({ title: 'Họ tên', isRequired: true }, LONG_NAME),
    error: typed({ title: 'Mật khẩu', header: true, error: 'Vui lòng nhập mật khẩu' }),
    disabled: typed({ title: 'Mã vé', disabled: true, editable: false }, 'AB12CD'),
  },
  KWBAreaInput: {
    filled: (
      <Held initial={LONG_NAME}>{(text, set) => <KWBAreaInput title="Ghi chú" value={text} onChangeText={set} />}</Held>
    ),
  },
  KWBItemInput: {
    empty: <KWBItemInput title="Tuyến" placeholder="Chọn tuyến" />,
    filled: <KWBItemInput title="Tuyến" value={LONG_NAME} />,
    disabled: <KWBItemInput disabled title="Tuyến" placeholder="Chọn tuyến" />,
    error: <KWBItemInput title="Tuyến" placeholder="Chọn tuyến" error="Vui lòng chọn tuyến" />,
  },
  KWBCodeInput: {
    six: <Held initial="12">{(code, set) => <KWBCodeInput count={6} value={code} onChangeCode={set} />}</Held>,
  },
  KWBSpaceInput: {
    amount: <Held initial="">{(text, set) => <KWBSpaceInput title="Giá vé" value={text} onChangeText={set} />}</Held>,
  },
  KWBSearchBox: {
    empty: (
      <Held initial="">{(text, set) => <KWBSearchBox placeholder="Tìm kiếm" value={text} onChangeText={set} />}</Held>
    ),
  },
  KWBSearchBar: {
    empty: (
      <Held initial="">{(text, set) => <KWBSearchBar placeholder="Tìm kiếm" value={text} onChangeText={set} />}</Held>
    ),
  },
  KWBInputPicker: {
    text: (
      <Opened title="Địa chỉ máy in" initial="">
        {(ref, value, set) => <KWBInputPicker ref={ref} title="Địa chỉ máy in" value={value} onPicked={set} />}
      </Opened>
    ),
  },
  KWBItemPicker: {
    one: (
      <Opened title="Biển số" initial={vehicles[2]}>
        {(ref, value, set) => (
          <KWBItemPicker
            ref={ref}
            title="Biển số"
            source={vehicles}
            map={{ value: 'id', text: 'license' }}
            value={value}
            onPicked={set}
          />
        )}
      </Opened>
    ),
    two: (
      <Opened title="Hai tài xế" initial={people.slice(0, 0)}>
        {(ref, value, set) => (
          <KWBItemPicker
            ref={ref}
            title="Hai tài xế"
            source={people}
            map={{ value: 'id', text: 'name', subtext: 'phone' }}
            count={2}
            value={value}
            onPicked={set}
            onDone={() => undefined}
          />
        )}
      </Opened>
    ),
    none: (
      <Opened title="Không có gì" initial={undefined}>
        {(ref) => <KWBItemPicker ref={ref} title="Không có gì" source={[]} />}
      </Opened>
    ),
  },
  KWBHintPicker: { names: <Hints /> },
  KWBDatePicker: {
    birthday: (
      <Opened title="Ngày sinh" initial="">
        {(ref, value, set) => <KWBDatePicker ref={ref} value={value} onPicked={set} />}
      </Opened>
    ),
  },
  KWBDateSinglePicker: {
    day: (
      <Opened title="Một ngày" initial="2024-03-31">
        {(ref, value, set) => (
          <KWBDateSinglePicker ref={ref} title="Một ngày" value={value} calendarProps={window} onPicked={set} />
        )}
      </Opened>
    ),
  },
  KWBDateMultiplePicker: {
    range: (
      <Opened title="Khoảng ngày" initial={{ fromDate: '2024-03-28', toDate: '2024-04-02' }}>
        {(ref, value, set) => (
          <KWBDateMultiplePicker ref={ref} title="Khoảng ngày" value={value} calendarProps={window} onPicked={set} />
        )}
      </Opened>
    ),
  },
  KWBTimePicker: {
    time: (
      <Opened title="Giờ đón" initial="09:05">
        {(ref, value, set) => <KWBTimePicker ref={ref} value={value} min="08:00" max="20:00" onPicked={set} />}
      </Opened>
    ),
  },
  KWBPeriodPicker: {
    filtered: (
      <KWBPeriodPicker value={{ fromDate: '2024-03-01', toDate: '2024-03-31', classifier: { routes: ['1', '2'] } }} />
    ),
    plain: <KWBPeriodPicker value={{}} />,
  },
  KWBPhasePicker: {
    range: (
      <Held initial={{ fromDate: '2024-03-01', toDate: '2024-03-07' }}>
        {(range, set) => <KWBPhasePicker value={range} onPicked={set} />}
      </Held>
    ),
    empty: <KWBPhasePicker value={noDates} />,
  },
};
