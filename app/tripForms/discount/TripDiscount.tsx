/*
 * Lets a user enter a discount for the trip worked on, or shows an existing campaign in the same
 * form, locked. The screen takes trip and stretches from the store once; in detail mode the
 * campaign is loaded and turned back into a discount, else the form begins with a new one. Scope,
 * channel, kind and amounts live in one form, which the fields write and the previews read.
 * Applying reads the trip again, checks it, starts the picture, sends the campaign, and only then
 * reports it and leaves.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { TripStore } from '@/data/stores';
import { passes } from '@/data/tickets';
import { isGone, tellState, tripNow } from '@/data/trips';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { isFixed } from '@/domain/trips';
import { capture } from '@/platform/capture';
import { tripHeaderOf } from '@/trip/header';
import { Bold, ButtonFooter, EmptyState, KWBContainer, KWBText, KWBView } from '@/ui';
import { ChoiceRow, FormBody, MoneyField, useForm, type ChoiceList, type Form } from '@/ui/form';
import { LoadFailed, Loading, useLoad } from '@/ui/load';
import { goBackFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { metrics } from '@/ui/theme';
import { FoldButton } from '../FoldButton';
import { reportDiscount } from './audit';
import { channels, EVERYWHERE, FIXED_PRICE, kinds, scopes, type Channel, type Kind, type Scope } from './choices';
import {
  campaignBody,
  discountForm,
  discountOf,
  isLowered,
  lengthOf,
  newDiscount,
  stretchesOf,
  typedValue,
  type Discount,
  type PriceField,
  type Stretch,
} from './discount';
import { FarePreview, stretchName } from './FarePreview';
import { readCampaigns, sendCampaign } from './send';

const scopeList: ChoiceList<Scope> = {
  title: 'text_select_campaign_scope_type',
  placeholder: 'text_placeholder_campaign_scope_type',
  source: () => scopes,
  text: 'name',
};
const channelList: ChoiceList<Channel> = {
  title: 'text_select_campaign_scope_channel',
  placeholder: 'text_placeholder_campaign_scope_channel',
  source: () => channels,
  text: 'name',
};
const kindList: ChoiceList<Kind> = {
  title: 'text_select_campaign_discount_option',
  placeholder: 'text_placeholder_campaign_discount_option',
  source: () => kinds,
  text: 'name',
};

interface Part {
  form: Form<Discount>;
  /** A campaign that exists is only shown. */
  isLocked: boolean;
}

/**
 * A channel that is not chosen yet has no name: React draws nothing for undefined, so the title
 * stands alone.
 */
const Chosen = ({ title, name }: { title: string; name: string | undefined }) => (
  <KWBText as="text">
    {`${title}: `}
    <Bold as="heading">{name}</Bold>
  </KWBText>
);

/** On what the discount is given, folded until somebody wants to know. */
const Reach = observer(function Reach({ form, isLocked }: Part) {
  // Folding takes the two choice rows off the screen but loses no choice, as those are held by the
  // form and not by the rows.
  const [isOpen, setOpen] = useState(false);
  const { scope, channel } = form.values;
  return (
    <>
      <View style={styles.heading}>
        <KWBText as="label">{strings('text_campaign_scope')}</KWBText>
        <FoldButton isOpen={isOpen} onTurn={setOpen} />
      </View>
      {isOpen ? (
        <>
          <ChoiceRow<Discount, 'scope'>
            form={form}
            field="scope"
            list={scopeList}
            isLocked={isLocked}
            title={strings('input_campaign_scope_type')}
            placeholder={strings('placeholder_campaign_scope_type')}
          />
          {scope.note !== '' && <KWBText as="subtext">{scope.note}</KWBText>}
          <ChoiceRow<Discount, 'channel'>
            form={form}
            field="channel"
            list={channelList}
            isLocked={isLocked}
            title={strings('input_campaign_scope_channel')}
            placeholder={strings('placeholder_campaign_scope_channel')}
          />
        </>
      ) : (
        <>
          <Chosen title={strings('input_campaign_scope_type')} name={scope.name} />
          <Chosen title={strings('input_campaign_scope_channel')} name={channel?.name} />
        </>
      )}
    </>
  );
});

interface ValueProps extends Part {
  /**
   * "value" is the one amount for the whole table. The others belong to one price of one stretch,
   * so two stretches with the same seat group still have separate amounts.
   */
  field: PriceField | 'value';
  /** The seats that it is for, where there are several kinds. */
  group?: string;
}

const Value = observer(function Value({ form, field, group, isLocked }: ValueProps) {
  const { kind } = form.values;
  // A price that has no amount yet counts as 0.
  const value = form.values[field] ?? 0;
  // Only a fixed price is a new price in itself; per cent and amount off share the other label.
  // While no kind is chosen this is false, so that other label is used then too.
  const isPrice = kind?.id === FIXED_PRICE.id;
  const usual = strings(
    isPrice ? 'input_campaign_discount_absolute_value' : 'input_campaign_discount_percentage_or_relative_value',
  );
  // The error shows only while the amount is below 1, so it goes as soon as a usable amount stands
  // in the field, whatever the form still holds in its errors.
  return (
    <MoneyField
      name={field}
      isLocked={isLocked}
      label={group ?? usual}
      placeholder={strings('placeholder_discount_value')}
      returnKeyType="done"
      amount={value}
      unit={kind?.unit}
      maxLength={lengthOf(kind)}
      error={value < 1 ? form.errors[field] : undefined}
      onChangeText={(text) => {
        form.refuse({});
        // The raw text is not stored: typedValue makes the amount from it, from the amount before
        // and from the kind. The computed key changes this field alone.
        form.change({ [field]: typedValue(text, value, kind) });
      }}
    />
  );
});

interface ValuesProps extends Part {
  /**
   * DiscountForm owns the ref and this part attaches it. A locked form by stretch attaches it
   * nowhere, which is enough because a locked form has no button to apply.
   */
  stretches: readonly Stretch[];
  /** All new prices and nothing else, to take a picture of. */
  picture: Ref<View>;
}

const Values = observer(function Values({ form, stretches, isLocked, picture }: ValuesProps) {
  // One amount for everything needs one field, and the preview on the screen serves as the picture
  // too. Its wrapper must not be collapsable: Android may leave out a view that only does layout,
  // and then there would be no native view to capture.
  if (form.values.scope.id === EVERYWHERE.id) {
    return (
      <>
        <Value form={form} field="value" isLocked={isLocked} />
        <KWBView ref={picture} collapsable={false} define="sheet">
          <FarePreview form={form} stretches={stretches} />
        </KWBView>
      </>
    );
  }
  // Each stretch has its own fields and a preview of itself. The seat group is a label only where
  // there is more than one price; else the usual label of the kind is used. The preview gets a
  // single stretch and so leaves out its name, which the heading already shows.
  const single = stretches.map((stretch) => (
    <View key={`${stretch.from.id} ${stretch.to.id}`} style={styles.stretch}>
      <KWBText as="heading">{stretchName(stretch)}</KWBText>
      {stretch.prices.map(({ field, group }) => (
        <Value
          key={field}
          form={form}
          field={field}
          group={stretch.prices.length > 1 ? group : undefined}
          isLocked={isLocked}
        />
      ))}
      <FarePreview form={form} stretches={[stretch]} />
    </View>
  ));
  // The previews above are scattered between input fields, so the picture needs a second copy that
  // holds prices only. It takes just the lowered stretches, and names even a single one, since the
  // heading is not in the picture. It is hidden from screen readers, which would otherwise read
  // the prices twice.
  return (
    <>
      {single}
      {!isLocked && (
        <KWBView ref={picture} collapsable={false} define="sheet" aria-hidden style={styles.aside}>
          <FarePreview isNamed form={form} stretches={stretches.filter((stretch) => isLowered(form.values, stretch))} />
        </KWBView>
      )}
    </>
  );
});

interface DiscountFormProps {
  trip: TripRecord;
  stretches: readonly Stretch[];
  discount: Discount;
  /**
   * Besides the fields this governs the footer: without it there is no way to call apply.
   */
  isLocked: boolean;
  endpoints: Parameters<typeof reportDiscount>[1];
  onDone: () => void;
}

const DiscountForm = observer(function DiscountForm(props: DiscountFormProps) {
  const { trip, stretches, discount, isLocked, endpoints, onDone } = props;
  // The stretches are needed beside the discount, as each of their prices has a field of its own
  // in the form.
  const form = useForm(() => discountForm(stretches, discount));
  const picture = useRef<View>(null);
  // The unit may go on to another trip, whose fares are others.
  const [seatTemplate] = useState(() => TripStore.seatTemplateId);

  async function apply() {
    const outcome = await form.save(async (values) => {
      // A discount names its departure by the time, which a colleague may have changed.
      await TripStore.fetchTrip();
      // From here on the trip just read is used, for the checks, the campaign and the report. If a
      // departure was moved from 07:00 to 07:30 while the form was open, the trip in the props
      // could still say 07:00, and the campaign would name that time.
      const now = tripNow(trip);
      // These checks come after the fetch and before anything is sent, so a trip that a colleague
      // closed or cancelled meanwhile gets no campaign, and the user is told its state.
      if (isFixed(now) || now.infoStatus === InfoStatus.CANCELLED) {
        tellState(now);
        return 'refused';
      }
      if (isGone(now)) {
        Toast.show(strings('toast_gone_trip'));
        return 'refused';
      }
      if (!passes('discount', now)) return 'refused';
      // Once the form has closed, there is nothing to take a picture of.
      const pictured = capture(picture).catch(() => undefined);
      // The picture is begun before this but awaited only after it, so both run side by side. Its
      // failure was already turned into undefined, and cannot stop the campaign. The seat template
      // is the one remembered with the form, to match the stretches that are sent.
      const campaignId = await sendCampaign(now, campaignBody(now, stretches, values, seatTemplate));
      if (campaignId === undefined) return 'failed';
      // The picture is awaited before the save ends, while the form is still there to be drawn.
      // The report itself is not: the user can leave without waiting for the upload and the
      // messages.
      void reportDiscount({ trip: now, discount: values, campaignId, picture: await pictured }, endpoints);
      return 'saved';
    });
    // After a refusal or a failure the screen stays open, with what was entered, and no success is
    // announced.
    if (outcome !== 'saved') return;
    Toast.show(strings('toast_campaign_created'));
    onDone();
  }
  return (
    <>
      <FormBody form={form}>
        <Reach form={form} isLocked={isLocked} />
        <KWBText as="label">{strings('text_campaign_discount_config')}</KWBText>
        <ChoiceRow<Discount, 'kind'>
          form={form}
          field="kind"
          list={kindList}
          isLocked={isLocked}
          title={strings('input_campaign_discount_option')}
          placeholder={strings('placeholder_campaign_discount_option')}
        />
        <Values form={form} stretches={stretches} isLocked={isLocked} picture={picture} />
      </FormBody>
      {!isLocked && (
        <ButtonFooter
          secondary={{ title: strings('button_skip'), onPress: RootNavigation.goBack }}
          primary={{
            title: strings('button_apply'),
            isSave: true,
            loading: form.isSending,
            onPress: () => void apply(),
          }}
        />
      )}
    </>
  );
});

type CampaignProps = Omit<DiscountFormProps, 'discount' | 'isLocked'> & { campaignId: string };

/** A campaign that the trip has, as the form that made it. */
function Campaign({ campaignId, ...form }: CampaignProps) {
  const { trip, stretches } = form;
  // The campaign id is the key of the load, while the trip is looked up when the reading starts.
  const campaigns = useLoad(campaignId, () => readCampaigns(tripNow(trip)));
  if (campaigns.state === 'loading') return <Loading />;
  if (campaigns.state === 'failed') return <LoadFailed {...campaigns} />;
  // The id from the route was made a string, so the one of the campaign is too: 15 and "15" match.
  // A route without an id gives "undefined", which finds no campaign and ends in the empty state.
  const campaign = campaigns.data.find(({ id }) => String(id) === campaignId);
  return campaign ? <DiscountForm {...form} isLocked discount={discountOf(campaign, stretches)} /> : <EmptyState />;
}

/** Lowers the prices of the trip worked on, or shows a campaign that does. */
export default function TripDiscount({ navigation, route }: ScreenProps) {
  // Taken once, as the store may turn to another trip while this screen is open. The stretches
  // below are kept in the same way: form fields go by the position of stretch and price, so a list
  // that changed would put amounts on other prices.
  const [trip] = useState(() => TripStore.target);
  const [stretches] = useState(() => stretchesOf(TripStore.seatFares));
  const { defaultParam } = useScreen<'TripDiscount'>({
    navigation,
    route,
    setOptions: () => trip && navigation.setOptions(tripHeaderOf(trip, '|')),
  });
  // Whatever else the route brings is handed on untouched as the endpoints of the report.
  const { mode, campaignId, ...endpoints } = defaultParam;
  const common = {
    stretches,
    endpoints,
    onDone: () => void goBackFrom(navigation),
  };
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {!trip && <EmptyState />}
      {trip && mode === 'detail' && <Campaign {...common} trip={trip} campaignId={String(campaignId)} />}
      {trip && mode !== 'detail' && (
        <DiscountForm {...common} trip={trip} isLocked={false} discount={newDiscount(stretches)} />
      )}
    </KWBContainer>
  );
}

/**
 * In a parent 400 points wide the copy for the picture starts at 440 and is 400 wide: out of
 * sight, yet laid out at the full width.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  stretch: { gap: 10 },
  // Beside the screen, where it is drawn without being seen.
  aside: { position: 'absolute', top: 0, left: '110%', width: '100%' },
});
