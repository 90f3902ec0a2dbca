import { StyleSheet } from 'react-native';
import { KWBText } from '@/ui';
import { fonts, metrics } from '@/ui/theme';

interface TagProps {
  text: string;
  color: string;
  backgroundColor: string;
}

/** Where somebody or something stands, in a word on a ground of its colour. */
export const Tag = ({ text, ...look }: TagProps) => <KWBText style={[styles.tag, look]}>{text}</KWBText>;

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    fontSize: metrics.smallText,
    fontFamily: fonts.regular,
  },
});
