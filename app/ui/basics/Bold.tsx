import { fonts } from '../theme';
import { KWBText, type KWBTextProps } from './KWBText';

const bold = { fontFamily: fonts.bold };

/** The bold words of a text; with `as` they stand alone. */
export const Bold = ({ as, children }: Pick<KWBTextProps, 'as' | 'children'>) => (
  <KWBText as={as} style={bold}>
    {children}
  </KWBText>
);
