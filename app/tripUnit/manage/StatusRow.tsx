import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { isGranted } from '@/core/permissions';
import { strings, type TextKey } from '@/core/texts';
import { Clock, TripStore } from '@/data/stores';
import { isOpenWay } from '@/data/tickets';
import type { TripRecord } from '@/domain/records';
import { isTripActionGranted, saleStateOf, type SaleState } from '@/domain/trips';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { colors, fonts, metrics, readableOn, useColors } from '@/ui/theme';
import { UnitStore } from '../store';
import { onTrip, openDiscount, sell } from '../tripHost';
import { actionSheet } from './sheets';
import { tripRows } from './tripRows';

const texts: Readonly<Record<SaleState, TextKey>> = {
  cancelled: 'text_cancelled_trip',
  confirmed: 'text_trip_close_status_2',
  departed: 'text_trip_close_status_1',
  online: 'action_on_online',
  past: 'text_after_trip',
  offline: 'action_off_online',
};

/** The boxes are light in both schemes, and so their texts are dark. */
const looks: Readonly<Record<SaleState, { text: string; ground: string }>> = {
  cancelled: { text: colors.primaryTextColor, ground: colors.gray },
  confirmed: { text: colors.primaryTextColor, ground: colors.gray },
  departed: { text: colors.bergamot, ground: colors.greenHint },
  online: { text: colors.primaryColor, ground: colors.blueHint },
  past: { text: colors.cherry, ground: colors.redHint },
  offline: { text: colors.cherry, ground: colors.redHint },
};

/** State, next step and menu stand side by side. */
const isTight = metrics.widthScreen < 375;

interface StateButtonProps {
  title: TextKey;
  ground: string;
  color?: string;
  image?: string;
  icon?: string;
  disabled?: boolean;
  onPress: () => void;
}

const StateButton = ({ title, ground, color = colors.white, image, icon, disabled, onPress }: StateButtonProps) => (
  <KWBTouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    style={[styles.button, { backgroundColor: ground }]}
    onPress={onPress}
  >
    {image && <KWBImage source={image} tintColor={color} style={styles.picture} />}
    {icon && <KWBIcon name={icon} size={18} color={color} />}
    <KWBText allowFontScaling={false} numberOfLines={1} style={[styles.title, { color }]}>
      {strings(title)}
    </KWBText>
  </KWBTouchableOpacity>
);

/** The one thing that the trip's state calls for. */
const NextStep = observer(function NextStep({ trip, state }: { trip: TripRecord; state: SaleState }) {
  const { primary, hide } = useColors();
  switch (state) {
    case 'cancelled':
      return (
        <StateButton
          title="action_restore_trip"
          icon="refresh-outline"
          ground={colors.tooltipColor}
          onPress={() => onTrip('restore', trip)}
        />
      );
    case 'past':
      return isTripActionGranted('export', isGranted) ? (
        <StateButton
          title="action_export_trip"
          image="ic_export_trip"
          ground={primary}
          onPress={() => onTrip('export', trip)}
        />
      ) : null;
    case 'online': {
      const isOpen = TripStore.seatFares.length > 0;
      return isOpenWay('discount', trip) ? (
        <StateButton
          title="button_quick_campaign"
          image="ic_coupon"
          ground={isOpen ? colors.orange : hide}
          color={colors.primaryTextColor}
          disabled={!isOpen}
          onPress={openDiscount}
        />
      ) : null;
    }
    case 'offline':
      return isOpenWay('sellOnline', trip) ? (
        <StateButton title="action_on_online_2" ground={primary} onPress={() => void sell(trip, true)} />
      ) : null;
    default:
      return null;
  }
});

/** Says where the trip stands, and offers what comes next. */
export const StatusRow = observer(function StatusRow({ trip }: { trip: TripRecord }) {
  const { grey0: plain, badge } = useColors();
  const { isOnline, isOnSale } = UnitStore;
  const state = saleStateOf(trip, isOnline, Clock.now);
  // Until it is read whether the trip sells online, nobody is told that it does not, nor offered to change it.
  const isAwaited = state === 'offline' && isOnSale === undefined;
  const { text, ground } = isAwaited ? { text: colors.primaryTextColor, ground: colors.gray } : looks[state];
  const ink = readableOn(ground, text);
  const isOpen = state === 'online' || state === 'offline';
  const rows = () => (state === 'cancelled' ? [] : tripRows(trip, { plain, badge }));
  const hasNone = rows().length === 0;
  return (
    <View style={styles.row}>
      <View style={[styles.state, { backgroundColor: ground }]}>
        {/* Narrow phones have room for the text alone, which says the same. */}
        {isOpen && !isAwaited && !isTight && (
          <KWBText allowFontScaling={false} style={[styles.chip, { color: ink, borderColor: text }]}>
            {isOnline ? 'ON' : 'OFF'}
          </KWBText>
        )}
        <KWBText allowFontScaling={false} numberOfLines={1} style={[styles.text, { color: ink }]}>
          {isAwaited ? '…' : strings(texts[state])}
        </KWBText>
      </View>
      {!isAwaited && <NextStep trip={trip} state={state} />}
      <KWBTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={strings('text_select_action')}
        disabled={hasNone}
        style={[styles.more, hasNone && styles.dimmed]}
        onPress={() => actionSheet.current?.show('', '', rows())}
      >
        <KWBIcon name="ellipsis-horizontal" size={20} color={colors.metricTextColor} />
      </KWBTouchableOpacity>
    </View>
  );
});

const [GAP, EDGE] = isTight ? [5, 5] : [8, 10];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  state: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: GAP,
    borderRadius: 8,
  },
  chip: { paddingHorizontal: 4, borderWidth: 1, borderRadius: 4, fontFamily: fonts.bold, fontSize: metrics.tinyText },
  text: { flexShrink: 1, fontFamily: fonts.medium, fontSize: metrics.smallText },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 36,
    paddingHorizontal: EDGE,
    borderRadius: 8,
  },
  picture: { width: 20, height: 20 },
  title: { fontFamily: fonts.medium, fontSize: metrics.smallText },
  more: {
    width: 40,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightGray,
  },
  dimmed: { opacity: 0.3 },
});
