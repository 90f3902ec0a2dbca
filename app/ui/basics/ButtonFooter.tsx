import { StyleSheet } from 'react-native';
import { appStyles } from '../theme';
import { KWBButton, type KWBButtonProps } from './KWBButton';
import { KWBView } from './KWBView';

export type FooterButton = Pick<
  KWBButtonProps,
  'title' | 'icon' | 'onPress' | 'isSave' | 'disabled' | 'loading' | 'buttonStyle' | 'titleStyle'
>;

interface ButtonFooterProps {
  /** The way to do without: it stands at the left, and is less marked. */
  secondary?: FooterButton;
  primary: FooterButton;
}

/** The bar below a form or list: what the user came for stands at the right, and below where there is no room beside. */
export const ButtonFooter = ({ secondary, primary }: ButtonFooterProps) => (
  <KWBView define="footer" style={[appStyles.footer, styles.bar]}>
    <KWBButton containerStyle={styles.button} {...primary} />
    {secondary && <KWBButton type="clear" containerStyle={styles.button} {...secondary} />}
  </KWBView>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row-reverse', flexWrap: 'wrap-reverse', gap: 10 },
  button: { flexShrink: 1 },
});
