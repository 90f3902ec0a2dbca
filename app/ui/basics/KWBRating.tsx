/*
 * Shows a rating as five stars, either to be pressed or only to be read. Pressable stars are icons
 * with a label of their own; a read-only row is one single image to a screen reader, with the
 * rating as its label.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../theme';
import { KWBIcon } from './KWBIcon';
import { KWBText } from './KWBText';

interface KWBRatingProps {
  /**
   * Read at the first render only; a later change has no effect.
   */
  defaultRating?: number;
  /** What is shown, whoever was pressed; parts of a star show too. */
  value?: number;
  isReadOnly?: boolean;
  showRating?: boolean;
  size?: number;
  onFinishRating?: (stars: number) => void;
  starContainerStyle?: StyleProp<ViewStyle>;
}

const STARS = [1, 2, 3, 4, 5];

interface StarProps {
  /** From 0 to 1 */
  share: number;
  size: number;
}

/**
 * For a part, a filled star is laid over the outline and clipped: a share of 0.5 at size 40 shows
 * its left 20.
 */
const Star = ({ share, size }: StarProps) => (
  <View>
    <KWBIcon name={share === 1 ? 'star' : 'star-outline'} size={size} color={colors.orange} />
    {share > 0 && share < 1 && (
      <View style={[styles.part, { width: size * share }]}>
        <KWBIcon name="star" size={size} color={colors.orange} />
      </View>
    )}
  </View>
);

/**
 * The share of a read-only star is the rating less the stars before it, held between 0 and 1. A
 * rating of 3.5 gives 1 for the third star, 0.5 for the fourth and 0 for the fifth. Pressable
 * stars know no parts: the same rating fills three.
 */
export function KWBRating({ defaultRating = 3, showRating = true, size = 40, isReadOnly, ...rest }: KWBRatingProps) {
  const [chosen, setChosen] = useState(defaultRating);
  // With `value` given, a press is still remembered and reported, but the stars change only when
  // the parent passes a new value.
  const rating = rest.value ?? chosen;
  const name = `${rating} / ${STARS.length}`;
  return (
    <View style={{ alignItems: 'center' }}>
      {showRating && <KWBText as="text">{name}</KWBText>}
      <View
        style={[styles.stars, rest.starContainerStyle]}
        {...(isReadOnly && { accessible: true, role: 'img', accessibilityLabel: name })}
      >
        {STARS.map((star) =>
          isReadOnly ? (
            <Star key={star} size={size} share={Math.min(Math.max(rating - star + 1, 0), 1)} />
          ) : (
            <KWBIcon
              key={star}
              name={star <= rating ? 'star' : 'star-outline'}
              size={size}
              color={colors.orange}
              accessibilityLabel={`${star} / ${STARS.length}`}
              onPress={() => {
                setChosen(star);
                // Called on every press, even on the star that was chosen already.
                rest.onFinishRating?.(star);
              }}
            />
          ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stars: { flexDirection: 'row' },
  part: { position: 'absolute', left: 0, top: 0, bottom: 0, overflow: 'hidden' },
});
