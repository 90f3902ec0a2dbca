import { memo, useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../theme';
import { outlineOf } from './modules';

interface QRCodeProps {
  value: string;
  size: number;
  accessibilityLabel?: string;
}

/** Black without a margin: cameras read it on a light ground that leaves some room around it. */
export const QRCode = memo(function QRCode({ value, size, accessibilityLabel }: QRCodeProps) {
  const { side, path } = useMemo(() => outlineOf(value), [value]);
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={accessibilityLabel}>
      <Svg width={size} height={size} viewBox={`0 0 ${side} ${side}`}>
        <Path d={path} fill={colors.black} />
      </Svg>
    </View>
  );
});
