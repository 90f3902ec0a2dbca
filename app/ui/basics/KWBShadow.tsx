/*
 * A KWBView with `define` fixed to the shadow entry; the caller's `style` comes last.
 */
import { appStyles } from '../theme';
import { KWBView, type KWBViewProps } from './KWBView';

export function KWBShadow({ style, ...rest }: Omit<KWBViewProps, 'define'>) {
  return <KWBView {...rest} define="shadow" style={[appStyles.shadow, style]} />;
}
