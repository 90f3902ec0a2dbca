import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { TripCard } from '@/domain/trips';
import { KWBCan, KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { KWBRing } from '@/ui/charts/KWBRing';
import { appStyles, colors, fonts, metrics, useColors } from '@/ui/theme';
import { figuresOf } from '../figures';

interface CardHeadProps {
  card: TripCard;
  isOpen: boolean;
}

const counts = [
  ['text_status_paid_short', 'paid'],
  ['text_status_booked_short', 'booked'],
  ['text_empty', 'empty'],
  ['text_status_lock', 'locked'],
] as const;

/** How full the trips of a card are. */
export const CardHead = observer(function CardHead({ card, isOpen }: CardHeadProps) {
  const { gray } = useColors();
  const figures = figuresOf(card.trips);
  return (
    <View style={styles.head}>
      <KWBRing
        size={54}
        thickness={5}
        share={figures.progress}
        color={figures.progress < 1 ? colors.sea : colors.leaf}
        ground={gray}
      >
        <KWBText define="text" allowFontScaling={false} style={styles.sold}>
          {figures.sold}
        </KWBText>
        <KWBText define="subtext" allowFontScaling={false} style={styles.capacity}>
          {`|${figures.capacity}`}
        </KWBText>
      </KWBRing>
      <View style={styles.texts}>
        <View style={appStyles.row}>
          {card.isGroup && (
            <KWBText allowFontScaling={false} style={styles.badge}>
              {strings('text_badge_group').toUpperCase()}
            </KWBText>
          )}
          <KWBText define="active" numberOfLines={3} style={styles.name}>
            {card.name}
          </KWBText>
          <KWBIcon name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'} size={20} define="link" />
        </View>
        <View style={styles.counts}>
          {counts.map(([label, figure]) => (
            <KWBText key={label} define="subtext" style={styles.count}>
              {`${strings(label)}: `}
              <KWBText define="text">{figures[figure]}</KWBText>
            </KWBText>
          ))}
        </View>
      </View>
    </View>
  );
});

interface CardCountsProps {
  card: TripCard;
  onAdd: (card: TripCard) => void;
}

/** How many trips there are, and the way to one more. */
export const CardCounts = ({ card, onAdd }: CardCountsProps) => (
  <>
    <KWBView define="separator" style={appStyles.separator} />
    <View style={styles.trips}>
      <KWBText define="text" style={styles.number}>
        {`${card.trips.length} ${strings('text_trip').toLowerCase()}`}
      </KWBText>
      <KWBCan I="create" a="EnhanceOrIntensify">
        <KWBTouchableOpacity accessibilityRole="button" hitSlop={8} style={styles.add} onPress={() => onAdd(card)}>
          <KWBIcon name="add-outline" size={18} define="link" />
          <KWBText define="active" style={appStyles.heading}>
            {strings('action_enhance')}
          </KWBText>
        </KWBTouchableOpacity>
      </KWBCan>
    </View>
  </>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  sold: { fontFamily: fonts.bold, fontSize: metrics.normalText, lineHeight: 17 },
  capacity: { fontFamily: fonts.regular, fontSize: metrics.tinyText, lineHeight: 13 },
  texts: { flex: 1, gap: 4 },
  badge: {
    overflow: 'hidden',
    marginRight: 6,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 4,
    backgroundColor: colors.primaryColor,
    color: colors.white,
    fontFamily: fonts.medium,
    fontSize: metrics.tinyText,
  },
  name: { flex: 1, fontFamily: fonts.medium, fontSize: metrics.mediumText },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  count: { fontFamily: fonts.regular, fontSize: metrics.smallText },
  trips: { ...appStyles.row, minHeight: 40 },
  number: { flex: 1, fontFamily: fonts.medium, fontSize: metrics.normalText },
  add: { ...appStyles.row, gap: 2 },
});
