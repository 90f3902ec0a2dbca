import { memo, type ReactNode, type Ref } from 'react';
import { TextInput, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { MAX_TEXT_SCALE } from '../basics';
import { appStyles, helpers, LOCKED, useScheme } from '../theme';
import { ClearButton } from './ClearButton';
import { Field, type FieldProps } from './Field';
import { useFocus, type InputHandle } from './useFocus';

export interface KWBTextInputProps extends FieldProps, Omit<TextInputProps, 'style'> {
  ref?: Ref<InputHandle>;
  clearable?: boolean;
  /** Only looks so: with `editable` false the field is locked too. */
  disabled?: boolean;
  /** What `onAction` is called with when the field is submitted: the name of the next one. */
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

/** A long text is seen whole, and the return key ends it as in one line. */
const wrapped: Lines = { box: 'many', field: 'multiple', fixed: { multiline: true, blurOnSubmit: true } };

/** The owner holds the text: what is typed shows once the owner passes it back. */
const labelled = (lines: Lines) =>
  function Labelled(props: KWBTextInputProps) {
    const { title, header, isRequired, label, icon, error, renderAction, frameRef, style, containerStyle, ...rest } =
      props;
    const { ref, clearable, disabled, action, onAction, renderInput, renderPredicate, inputStyle, ...own } = rest;
    const { value = '', editable, onChangeText } = own;
    const scheme = useScheme();
    const focus = useFocus(ref, own);
    return (
      <Field
        title={title}
        header={header}
        isRequired={isRequired}
        label={label}
        icon={icon}
        error={error}
        renderAction={renderAction}
        frameRef={frameRef}
        style={style}
        containerStyle={containerStyle}
        value={value}
        hasFocus={focus.hasFocus}
        boxStyle={appStyles[lines.box]}
        renderPredicate={
          <>
            {renderPredicate}
            <ClearButton
              field={focus.field}
              value={value}
              clearable={clearable}
              editable={editable}
              onChangeText={onChangeText}
            />
          </>
        }
      >
        {renderInput ?? (
          <TextInput
            maxFontSizeMultiplier={MAX_TEXT_SCALE}
            aria-label={title || label || own.placeholder}
            // What the user typed for others before would cover the app's own suggestions.
            autoComplete="off"
            {...own}
            {...lines.fixed}
            {...focus.own}
            ref={focus.field}
            value={value}
            underlineColorAndroid="transparent"
            placeholderTextColor={helpers('elements', scheme).colors.grey3}
            style={[
              appStyles.input,
              appStyles[lines.field],
              { minWidth: 0, opacity: disabled ? LOCKED : 1 },
              helpers('input', scheme),
              inputStyle,
            ]}
            onSubmitEditing={(event) => {
              if (action && onAction) onAction(action);
              own.onSubmitEditing?.(event);
            }}
          />
        )}
      </Field>
    );
  };

export const KWBTextInput = memo(labelled(oneLine));
export const KWBAreaInput = memo(labelled(severalLines));
export const KWBWrappedInput = memo(labelled(wrapped));
