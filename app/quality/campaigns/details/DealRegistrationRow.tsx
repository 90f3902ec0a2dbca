/*
 * Adds the registration's line to a deal card, chosen by where the company stands: a registered
 * deal shows its uses and a state tag, a waiting one who sent the request and how long is left to
 * decide, and the rest show nothing. The line is also left out where no state or request is found.
 * Time and waiting requests are read from stores inside MobX observers, which redraw when these
 * change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Clock, MarketingStore } from '@/data/stores';
import {
  dayText,
  dealIds,
  decisionEnd,
  registrationState,
  type DealListType,
  type DealRegistration,
  type DealTemplate,
  type RegistrationState,
} from '@/domain/deals';
import { Urgent } from '@/reports';
import { Bold, KWBText } from '@/ui';
import { appStyles, colors, fonts, readableOn } from '@/ui/theme';

interface DealRegistrationRowProps {
  deal: DealTemplate;
  type: DealListType;
  registrationDeals: readonly DealRegistration[];
}

/** What became of the company's registration for a deal, or how long it may still decide. */
export const DealRegistrationRow = observer(function DealRegistrationRow(props: DealRegistrationRowProps) {
  // `Clock.now` is read only for registered deals, so its changes do not redraw the others.
  // `Joined` is no observer and gets the time as a prop, divided by 1000.
  if (props.type === 'registered') return <Joined {...props} now={Clock.now / 1000} />;
  return props.type === 'waiting' ? <Waiting {...props} /> : null;
});

/**
 * Typed as a record over `look`, so a new look without colours here does not compile.
 */
const tagLooks: Record<RegistrationState['look'], { color: string; backgroundColor: string }> = {
  running: { color: colors.primaryColor, backgroundColor: colors.activeTagColor },
  over: { color: colors.smoke, backgroundColor: colors.inactiveTagColor },
  else: { color: readableOn(colors.greenHint, colors.bergamot), backgroundColor: colors.greenHint },
};

function Joined({ deal, registrationDeals, now }: DealRegistrationRowProps & { now: number }) {
  const state = registrationState(deal, registrationDeals, now);
  if (!state) return null;
  return (
    <View style={styles.row}>
      <KWBText as="blockquote" numberOfLines={1} ellipsizeMode="tail" style={styles.words}>
        {'Lượt dùng '}
        <Bold>{`0/${state.remaining}`}</Bold>
      </KWBText>
      {state.tag !== '' && (
        <KWBText style={[appStyles.blockquote, styles.tag, tagLooks[state.look]]}>{state.tag}</KWBText>
      )}
    </View>
  );
}

const Waiting = observer(function Waiting({ deal }: DealRegistrationRowProps) {
  // A request can cover several deals, hence the search through `dealIds`; the first that holds
  // this deal is shown.
  const request = MarketingStore.waitingRegistrationDeals.find((one) => dealIds(one).includes(deal.id));
  if (!request) return null;
  return (
    <View style={styles.row}>
      <KWBText as="blockquote" style={styles.words}>
        {'Gửi duyệt '}
        <Bold>{dayText(request.submitted_at)}</Bold>
        {` ${request.submitted_by ?? ''}`}
      </KWBText>
      <Urgent end={decisionEnd(request)} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { ...appStyles.row, gap: 10 },
  words: { flex: 1 },
  tag: { borderRadius: 4, overflow: 'hidden', paddingVertical: 3, paddingHorizontal: 8, fontFamily: fonts.medium },
});
