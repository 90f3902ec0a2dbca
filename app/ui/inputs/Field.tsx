/*
 * Draws the frame that labelled fields share: a heading row, a bordered box and an error line
 * below it. The caller passes the input or the text itself as children, and the frame keeps no
 * state, so value and focus come in as props. Inside the box the order is icon, label, children
 * and predicate, while the action stands outside it, at the end of the heading row.
 */
import type { ReactNode, Ref } from 'react';
import { View, type StyleProp, type TouchableOpacityProps, type ViewStyle } from 'react-native';
import { KWBText, KWBTouchableOpacity } from '../basics';
import { appStyles, helpers, useScheme } from '../theme';

export interface FieldProps {
  title?: string;
  /** Shows the heading while the field is still empty. */
  header?: boolean;
  isRequired?: boolean;
  label?: string;
  icon?: ReactNode;
  error?: string;
  renderPredicate?: ReactNode;
  renderAction?: ReactNode;
  /** The whole field, to find its place on the screen. */
  frameRef?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  /**
   * Overrides the box's other styles but not its border colour, which is set last and follows the
   * focus.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

interface FrameProps extends FieldProps {
  /**
   * Decides only whether the heading shows; the children draw the text. A titled field that is
   * empty keeps the height of its heading and its required mark, so the box does not jump when the
   * first character arrives.
   */
  value: string;
  hasFocus?: boolean;
  boxStyle: StyleProp<ViewStyle>;
  /** Makes the whole box one button. */
  press?: TouchableOpacityProps;
  children: ReactNode;
}

/** What every labelled field looks like: heading, box and error line. */
export function Field(props: FrameProps) {
  const { title = '', header, isRequired, label, icon, error, value, hasFocus, boxStyle, press, children } = props;
  const scheme = useScheme();
  const { primary, divider, badge } = helpers('elements', scheme).colors;
  const Box = press ? KWBTouchableOpacity : View;
  return (
    <View ref={props.frameRef} style={props.style}>
      <View style={appStyles.row}>
        {title !== '' && (
          <KWBText as="heading" style={{ flex: 1, minHeight: 18 }}>
            {header || value !== '' ? title : ''}
            {isRequired && <KWBText style={{ color: badge }}> *</KWBText>}
          </KWBText>
        )}
        {props.renderAction}
      </View>
      <Box
        {...press}
        style={[
          appStyles.box,
          boxStyle,
          helpers('box', scheme),
          props.containerStyle,
          { borderColor: hasFocus ? primary : divider },
        ]}
      >
        {icon}
        {Boolean(label) && (
          <KWBText as="text" style={{ flexShrink: 1, marginRight: 10, paddingVertical: 4 }}>
            {label}
          </KWBText>
        )}
        {children}
        {props.renderPredicate}
      </Box>
      {Boolean(error) && (
        <KWBText as="error" role="alert" style={{ marginTop: 5 }}>
          {error}
        </KWBText>
      )}
    </View>
  );
}
