import { StyleSheet } from 'react-native';
import type { ReceiptView } from '@/domain/onlineBookings';
import { Dotted, KWBText } from '@/ui';
import { appStyles, fonts } from '@/ui/theme';

interface TripTitleProps {
  view: ReceiptView;
  as: 'text' | 'heading';
  color: string;
}

/** Route and departure of a booking. Where they don't fit on one line, the departure stands below. */
export const TripTitle = ({ view: { routeName, departure }, as, color }: TripTitleProps) => (
  <Dotted color={color}>
    {[routeName, departure].map((part) => (
      <KWBText key={part} style={[appStyles[as], styles.part, { color }]}>
        {part}
      </KWBText>
    ))}
  </Dotted>
);

const styles = StyleSheet.create({ part: { flexShrink: 1, fontFamily: fonts.bold } });
