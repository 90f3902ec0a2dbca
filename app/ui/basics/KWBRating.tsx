import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../theme';
import { KWBIcon } from './KWBIcon';
import { KWBText } from './KWBText';

interface KWBRatingProps {
  defaultRating?: number;
  showRating?: boolean;
  size?: number;
  onFinishRating?: (stars: number) => void;
  starContainerStyle?: StyleProp<ViewStyle>;
}

const STARS = [1, 2, 3, 4, 5];

export function KWBRating({ defaultRating = 3, showRating = true, size = 40, ...rest }: KWBRatingProps) {
  const [rating, setRating] = useState(defaultRating);
  return (
    <View style={{ alignItems: 'center' }}>
      {showRating && <KWBText as="text">{`${rating} / ${STARS.length}`}</KWBText>}
      <View style={[{ flexDirection: 'row' }, rest.starContainerStyle]}>
        {STARS.map((star) => (
          <KWBIcon
            key={star}
            name={star <= rating ? 'star' : 'star-outline'}
            size={size}
            color={colors.orange}
            accessibilityLabel={`${star} / ${STARS.length}`}
            onPress={() => {
              setRating(star);
              rest.onFinishRating?.(star);
            }}
          />
        ))}
      </View>
    </View>
  );
}
