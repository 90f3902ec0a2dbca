import { Children, isValidElement, useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { helpers, useScheme, type FragmentKey } from '../theme';

interface KWBSkeletonProps {
  minOpacity?: number;
  maxOpacity?: number;
  define?: FragmentKey;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Grey shapes that breathe while a list loads. Of its children only their shapes are drawn. */
export function KWBSkeleton(props: KWBSkeletonProps) {
  const { minOpacity = 0.3, maxOpacity = 1, define = 'none', style, children } = props;
  const scheme = useScheme();
  const [opacity] = useState(() => new Animated.Value(minOpacity));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: 800,
        easing: Easing.ease,
        useNativeDriver: Platform.OS !== 'web',
      });
    const pulse = Animated.loop(Animated.sequence([to(maxOpacity), to(minOpacity)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity, minOpacity, maxOpacity]);

  const backgroundColor = helpers('skeleton', scheme);
  return (
    <Animated.View style={[{ opacity }, style, helpers(define, scheme)]}>
      {Children.map(children, (child) =>
        isValidElement<{ style?: StyleProp<ViewStyle> }>(child) ? (
          <View style={[child.props.style, { backgroundColor }]} />
        ) : null,
      )}
    </Animated.View>
  );
}
