import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { cutText } from '@/core/text';
import { strings } from '@/core/texts';
import { KWBText } from './KWBText';

interface KWBTextMoreProps {
  text: string;
  /** A longer text is cut after so many characters, until the user wants to see all of it. */
  max: number;
  style?: StyleProp<TextStyle>;
}

/** What a stranger wrote, however long: a list shows its beginning. */
export function KWBTextMore({ text, max, style }: KWBTextMoreProps) {
  const [unfolded, setUnfolded] = useState<string>();
  const isOpen = unfolded === text;
  const isLong = text.length > max;
  return (
    <KWBText as="text" style={style}>
      {isLong && !isOpen ? `${cutText(text, max)}... ` : `${text} `}
      {isLong && (
        <KWBText
          as="subtext"
          define="active"
          accessibilityRole="button"
          onPress={() => setUnfolded(isOpen ? undefined : text)}
        >
          {strings(isOpen ? 'action_view_less' : 'action_view_more')}
        </KWBText>
      )}
    </KWBText>
  );
}
