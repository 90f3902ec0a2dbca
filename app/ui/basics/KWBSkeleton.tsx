/*
 * Draws a pulsing placeholder from the styles of its children. The children themselves are never
 * rendered: each element is replaced by a plain view with the same `style` prop, so a size that a
 * component sets inside itself is lost. Strings, numbers and empty children are left out.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { helpers, useScheme, type FragmentKey } from '../theme';
import { Pulse } from './Pulse';

interface KWBSkeletonProps {
  minOpacity?: number;
  maxOpacity?: number;
  define?: FragmentKey;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Grey shapes that breathe while a list loads. Of its children only their shapes are drawn. */
export function KWBSkeleton({ minOpacity = 0.3, maxOpacity = 1, define = 'none', style, children }: KWBSkeletonProps) {
  const scheme = useScheme();
  // Stands after the child's own style, so it replaces whatever ground that one has.
  const backgroundColor = helpers('skeleton', scheme);
  return (
    <Pulse aria-hidden from={minOpacity} to={maxOpacity} style={[style, helpers(define, scheme)]}>
      {Children.map(children, (child) =>
        isValidElement<{ style?: StyleProp<ViewStyle> }>(child) ? (
          <View style={[child.props.style, { backgroundColor }]} />
        ) : null,
      )}
    </Pulse>
  );
}
