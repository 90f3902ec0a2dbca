import { memo, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { strings } from '@/core/texts';
import { KWBIcon, MAX_TEXT_SCALE } from '../basics';
import { appStyles, helpers, useScheme } from '../theme';
import { Field, type FieldProps } from './Field';

export interface InputHandle {
  focus(): void;
  blur(): void;
  isFocused(): boolean;
}

export interface KWBTextInputProps extends FieldProps, Omit<TextInputProps, 'style'> {
  ref?: Ref<InputHandle>;
  clearable?: boolean;
  disabled?: boolean;
  action?: string;
  onAction?: (name: string) => void;
  renderInput?: ReactNode;
  inputStyle?: StyleProp<TextStyle>;
}

interface Lines {
  box: 'lonely' | 'many';
  field: 'single' | 'multiple';
  fixed: TextInputProps;
}

const oneLine: Lines = { box: 'lonely', field: 'single', fixed: { multiline: false } };
const severalLines: Lines = {
  box: 'many',
  field: 'multiple',
  fixed: { multiline: true, returnKeyType: 'default' },
};

/** The owner holds the text: what is typed shows once the owner passes it back. */
const labelled = (lines: Lines) =>
  function Labelled(props: KWBTextInputProps) {
    const { ref, clearable = true, disabled, action, onAction, renderInput, inputStyle, value = '' } = props;
    const {
      title,
      header,
      isRequired,
      label,
      icon,
      error,
      renderPredicate,
      renderAction,
      style,
      containerStyle,
      ...own
    } = props;
    const scheme = useScheme();
    const { grey3, hide } = helpers('elements', scheme).colors;
    const field = useRef<TextInput>(null);
    const [hasFocus, setFocus] = useState(false);
    const isFocused = useRef(false);
    useImperativeHandle(ref, () => ({
      focus() {
        field.current?.blur();
        field.current?.focus();
      },
      blur: () => field.current?.blur(),
      isFocused: () => isFocused.current,
    }));

    const setHasFocus = (focused: boolean) => {
      isFocused.current = focused;
      setFocus(focused);
    };
    const predicate = (
      <>
        {renderPredicate}
        {clearable && own.editable !== false && value !== '' && (
          <KWBIcon
            name="close-circle"
            size={20}
            color={hide}
            accessibilityLabel={strings('button_delete')}
            containerStyle={{ width: 35, alignItems: 'center' }}
            onPress={() => props.onChangeText?.('')}
          />
        )}
      </>
    );
    return (
      <Field
        {...{
          title,
          header,
          isRequired,
          label,
          icon,
          error,
          renderAction,
          style,
          containerStyle,
          value,
          hasFocus,
        }}
        boxStyle={appStyles[lines.box]}
        renderPredicate={predicate}
      >
        {renderInput ?? (
          <TextInput
            maxFontSizeMultiplier={MAX_TEXT_SCALE}
            aria-label={title || own.placeholder}
            {...own}
            {...lines.fixed}
            ref={field}
            value={value}
            underlineColorAndroid="transparent"
            placeholderTextColor={grey3}
            style={[
              appStyles.input,
              appStyles[lines.field],
              { minWidth: 0, opacity: disabled ? 0.3 : 1 },
              helpers('input', scheme),
              inputStyle,
            ]}
            onFocus={(event) => {
              setHasFocus(true);
              props.onFocus?.(event);
            }}
            onBlur={(event) => {
              setHasFocus(false);
              props.onBlur?.(event);
            }}
            onSubmitEditing={(event) => {
              if (action && onAction) onAction(action);
              props.onSubmitEditing?.(event);
            }}
          />
        )}
      </Field>
    );
  };

export const KWBTextInput = memo(labelled(oneLine));
export const KWBAreaInput = memo(labelled(severalLines));
