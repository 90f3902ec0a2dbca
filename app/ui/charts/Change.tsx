import type { StyleProp, TextStyle } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { KWBIcon } from '../basics/KWBIcon';
import { KWBText } from '../basics/KWBText';
import { colors, fonts, metrics, readableOn, useColors } from '../theme';

export interface ChangeProps {
  /** In per cent, never negative: the arrow tells the direction. */
  change: number;
  isUp: boolean;
  /** More revenue is good, more incidents are not. */
  isGood: boolean;
  /** The arrow comes first. */
  isLed?: boolean;
  size?: number;
  /** What it stands on, where that is not the ground of cards. */
  ground?: string;
  style?: StyleProp<TextStyle>;
}

/** By how much a figure has moved against an earlier one. It may stand inside a text. */
export function Change({ change, isUp, isGood, isLed, size = metrics.smallText, ground, style }: ChangeProps) {
  const { background } = useColors();
  const color = isGood ? colors.grass : colors.cherry;
  const figure = `${FormatUtil.formatPercent(change)}%`;
  const arrow = <KWBIcon name={isUp ? 'arrow-up' : 'arrow-down'} size={size} color={color} />;
  return (
    <KWBText
      style={[{ fontFamily: fonts.regular, fontSize: size, color: readableOn(ground ?? background, color) }, style]}
    >
      {isLed ? arrow : `${figure}\u00A0`}
      {isLed ? `\u00A0${figure}` : arrow}
    </KWBText>
  );
}
