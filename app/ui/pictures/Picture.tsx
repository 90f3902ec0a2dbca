/*
 * Turns a drawing into an SVG, one path per layer in the order given, so later layers cover
 * earlier ones. A layer without a line width is filled, one with a width is only stroked.
 */
import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import type { StyleProp, ViewStyle } from 'react-native';
import { useScheme } from '../theme';
import type { Drawing } from './drawing';
import { inks } from './inks';

interface PictureProps {
  source: Drawing;
  width: number;
  /**
   * Absent: follows from the width, so a drawing of 111 by 60 shown 222 wide is 120 high.
   */
  height?: number;
  /** One colour for the whole drawing. */
  tint?: string;
  style?: StyleProp<ViewStyle>;
}

const FAINT = 0.18;

/** Draws a picture of the app, as sharp at every size. */
export const Picture = memo(function Picture({ source, width, height, tint, style }: PictureProps) {
  // Read by a hook in here, so a change of scheme redraws the picture although `memo` sees the
  // same props.
  const palette = inks[useScheme()];
  return (
    <Svg
      width={width}
      height={height ?? (width * source.height) / source.width}
      viewBox={`0 0 ${source.width} ${source.height}`}
      style={style}
      aria-hidden
    >
      {source.layers.map(({ d, ink, width: line, under }, index) => (
        <Path
          key={index}
          d={d}
          fillRule="evenodd"
          fill={line === undefined ? (tint ?? palette[ink]) : 'none'}
          fillOpacity={tint && under ? FAINT : 1}
          stroke={line === undefined ? 'none' : (tint ?? palette[ink])}
          strokeWidth={line}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
});
