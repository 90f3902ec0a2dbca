import { useRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { shownAmount } from '@/domain/payments';
import { KWBIcon, KWBText } from '../basics';
import {
  KWBAreaInput,
  KWBItemInput,
  KWBSpaceInput,
  KWBTextInput,
  type KWBItemInputProps,
  type KWBTextInputProps,
} from '../inputs';
import { useFormFrame } from './frame';
import { SettingRow, type SettingRowProps } from './SettingRow';
import { Toggle, type ToggleProps } from './Toggle';

/** What a field of a form needs besides its looks. Its value is passed in, as the rows do. */
interface Standing {
  /** Other fields and refusals find it by its name. */
  name: string;
  isLocked?: boolean;
}

export interface TextFieldProps extends Standing, KWBTextInputProps {
  /** The field that the keyboard leads to. */
  next?: string;
  isLong?: boolean;
}

function useTyping({ name, next, isLocked = false }: Pick<TextFieldProps, 'name' | 'next' | 'isLocked'>) {
  const frame = useFormFrame();
  return {
    ref: frame.inputOf(name),
    frameRef: frame.rowOf(name),
    disabled: isLocked,
    editable: !isLocked,
    clearable: !isLocked,
    ...(next && ({ returnKeyType: 'next', submitBehavior: 'submit', action: next, onAction: frame.focus } as const)),
  };
}

/** A typed text. */
export function TextField({ name, next, isLocked, isLong, ...look }: TextFieldProps) {
  const Input = isLong ? KWBAreaInput : KWBTextInput;
  return <Input header {...useTyping({ name, next, isLocked })} {...look} />;
}

export interface MoneyFieldProps extends Omit<TextFieldProps, 'value' | 'isLong'> {
  amount: number;
  unit?: ReactNode;
}

/** The longest amount is 99.999.999. */
const LONGEST = 10;

/**
 * An amount with its unit. Under a `title` it stands like any field; with a `label` on the left it is written from the
 * right, like the line of a bill.
 */
export function MoneyField({ name, next, isLocked, amount, unit = 'đ', ...look }: MoneyFieldProps) {
  const typing = useTyping({ name, next, isLocked });
  const isLine = look.label !== undefined;
  const Input = isLine ? KWBSpaceInput : KWBTextInput;
  const clearable = !isLocked && amount !== 0;
  const pressed = useRef('');
  // A digit typed before the 0, where a second tap puts the caret, would count as ten times as much.
  const withoutZero = (text: string) => (amount === 0 && text === `${pressed.current}0` ? pressed.current : text);
  return (
    <Input
      header
      keyboardType="number-pad"
      maxLength={LONGEST}
      selectTextOnFocus={!isLine && amount === 0}
      {...typing}
      {...look}
      clearable={clearable}
      onKeyPress={({ nativeEvent }) => (pressed.current = nativeEvent.key)}
      onChangeText={(text) => look.onChangeText?.(withoutZero(text))}
      value={shownAmount(amount)}
      renderPredicate={
        typeof unit === 'string' ? (
          <KWBText as="text" style={[styles.unit, isLine && !clearable && styles.room]}>
            {unit}
          </KWBText>
        ) : (
          unit
        )
      }
    />
  );
}

export const chevron = <KWBIcon name="chevron-down-outline" size={20} />;

export interface ChoiceFieldProps extends Standing, Omit<KWBItemInputProps, 'disabled'> {}

/** Looks like a field and opens a picker. */
export function ChoiceField({ name, isLocked, ...look }: ChoiceFieldProps) {
  return (
    <KWBItemInput
      header
      frameRef={useFormFrame().rowOf(name)}
      disabled={isLocked}
      renderPredicate={chevron}
      {...look}
    />
  );
}

export interface SwitchFieldProps
  extends Omit<SettingRowProps, 'control' | 'children'>, Pick<ToggleProps, 'isOn' | 'onTurn' | 'isLocked'> {}

/** A setting that is on or off. It also stands outside of forms. */
export function SwitchField({ isOn, onTurn, isLocked, ...row }: SwitchFieldProps) {
  return <SettingRow {...row} control={<Toggle label={row.label} isOn={isOn} onTurn={onTurn} isLocked={isLocked} />} />;
}

const styles = StyleSheet.create({
  unit: { flexShrink: 0, marginLeft: 5 },
  // As wide as the clear button, so that all amounts end on one line.
  room: { marginRight: 35 },
});
