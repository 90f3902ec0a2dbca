/*
 * Shows a booking in a sheet from which it can be copied or sent as text. The owner opens it
 * through the ref: `show` stores what to draw and opens the sheet, and `Summary` turns the booking
 * into a view, lines and plain text. Card and text come from the same lines, so they agree, except
 * that the card also splits the fare by price. `readable` has to run before all of this, because
 * whatever is built from its result is hidden in both places.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { share } from '@/platform/share';
import { copyText } from '@/core/system';
import { strings, type TextKey } from '@/core/texts';
import { displayTransit } from '@/data/stores';
import { receiptView, type FareGroup } from '@/domain/onlineBookings';
import type { OnlineReceipt } from '@/domain/records';
import {
  Bold,
  KWBButtonRound,
  KWBIcon,
  KWBText,
  KWBTouchableOpacity,
  KWBView,
  Sheet,
  useSheet,
  type SheetOptions,
} from '@/ui';
import { appStyles, useColors } from '@/ui/theme';
import { TripTitle } from '../card/TripTitle';
import { readable } from '../readable';
import { summaryLines, summaryText, type SummaryLine, type SummaryLines } from './summary';

export interface ReceiptShareHandle {
  /**
   * Each call replaces title, booking and options together. What is left out becomes an empty
   * title or nothing at all; it is not kept from the call before.
   */
  show(title?: string, item?: OnlineReceipt, options?: SheetOptions): void;
  hide(callback?: () => void): void;
}

interface Shown {
  title: string;
  item?: OnlineReceipt;
  options?: SheetOptions;
}

/** How much of the window the sheet may take, also once the window has become smaller. */
const LARGEST_SHARE = 0.85;

/** Shows a booking as its passenger may have it, to copy it or to hand it to another app. */
export function ReceiptShare({ ref }: { ref: Ref<ReceiptShareHandle> }) {
  const sheet = useSheet();
  const { show, hide } = sheet;
  // Read on each render, so the limit follows the window: a height of 800 allows the sheet 680.
  const { height } = useWindowDimensions();
  const [{ title, item, options }, setShown] = useState<Shown>({ title: '' });
  useImperativeHandle(
    ref,
    () => ({
      show(newTitle = '', newItem, newOptions) {
        setShown({ title: newTitle, item: newItem, options: newOptions });
        show();
      },
      hide,
    }),
    [show, hide],
  );
  return (
    <Sheet sheet={sheet} title={title} options={options} style={{ maxHeight: LARGEST_SHARE * height }}>
      {item && <Summary receipt={item} />}
    </Sheet>
  );
}

/**
 * The blocks of the card, with a separator between them. A line of `summaryLines` that is not
 * named here is still copied and sent but does not show on the card, so a new one has to be added
 * in both places. The first name of a block is its React key, so no two blocks may begin with the
 * same one.
 */
const groups: readonly (readonly (keyof SummaryLines)[])[] = [
  ['trip', 'seats'],
  ['name', 'phone', 'email', 'note'],
  ['pickUp', 'pickUpTransfer', 'dropOff', 'dropOffTransfer'],
  ['fare', 'surcharge', 'discount', 'total', 'payment', 'expiry'],
];

const Summary = observer(function Summary({ receipt: booked }: { receipt: OnlineReceipt }) {
  // From here on use `receipt` and not `booked`: the latter still holds the phone, names and notes
  // that this user may not be allowed to read.
  const receipt = readable(booked);
  // Here `hide` is a colour for the card, not the function that closes the sheet.
  const { hide, link, hint, grey0 } = useColors();
  const view = receiptView(receipt, displayTransit);
  const lines = summaryLines(receipt, view);
  const text = summaryText(lines);
  // Lines that need more than a label with its value; the others fall back to `SummaryText`. That
  // fallback uses `??`, so it applies to a missing entry but not to `false`: with an empty expiry
  // time the `expiry` entry is `false`, and nothing is drawn instead of an empty line. The phone
  // button copies the number as shown, hidden or not.
  const special: Partial<Record<keyof SummaryLines, ReactNode>> = {
    trip: <TripTitle view={view} as="heading" color={grey0} />,
    phone: (
      <KWBTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${strings('text_phone')}: ${receipt.phone}`}
        hitSlop={{ top: 5, bottom: 5 }}
        style={[appStyles.row, styles.phone]}
        onPress={() => void copyText(receipt.phone)}
      >
        <SummaryText {...lines.phone} />
        <KWBIcon name="copy-outline" size={18} define="link" />
      </KWBTouchableOpacity>
    ),
    fare: (
      <>
        <SummaryText {...lines.fare} />
        {view.fares.map((group) => (
          <Fare key={group.fare} {...group} />
        ))}
      </>
    ),
    expiry: lines.expiry.rest !== '' && (
      <KWBText as="heading" style={styles.expiry}>
        {lines.expiry.rest}
      </KWBText>
    ),
  };
  const action = (title: TextKey, name: string, onPress: () => void) => (
    <KWBButtonRound
      title={strings(title)}
      name={name}
      color={link}
      buttonStyle={{ backgroundColor: hint }}
      onPress={onPress}
    />
  );
  // The buttons stand outside the scroller, so a long booking scrolls while they keep their place
  // below it.
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.scroller}>
        <View style={[styles.card, { backgroundColor: hide }]}>
          {groups.map((group, index) => (
            <Fragment key={group[0]}>
              {index > 0 && <KWBView define="separator" style={appStyles.separator} />}
              {group.map((name) => (
                <Fragment key={name}>{special[name] ?? <SummaryText {...lines[name]} />}</Fragment>
              ))}
            </Fragment>
          ))}
        </View>
      </ScrollView>
      <View style={[appStyles.row, styles.actions]}>
        {action('action_copy_info', 'copy-outline', () => void copyText(text))}
        {action('action_send', 'send-outline', () => void share.text(text))}
      </View>
    </>
  );
});

/**
 * Adds the colon and space after a label but nothing between `strong` and `rest`; `lineText` joins
 * the parts in the same way for the copied text, so change both together.
 */
const SummaryText = ({ label, strong, rest }: SummaryLine) => (
  <KWBText as="heading" style={styles.line}>
    {label && `${label}: `}
    {strong && <Bold>{strong}</Bold>}
    {rest}
  </KWBText>
);

/** The seats of one price; only several seats need telling apart. */
const Fare = ({ fare, count, seats }: FareGroup) => (
  <View style={styles.fare}>
    <KWBText as="subtext">{`${fare} đ${count > 1 ? ` x${count}` : ''}`}</KWBText>
    {seats && (
      <KWBText as="blockquote">
        {`${strings('text_seat_code')} / ${strings('text_bed').toLowerCase()}: ${seats}`}
      </KWBText>
    )}
  </View>
);

/**
 * Both `scroller` and `line` may shrink: the first gives up height to the buttons, the second
 * gives up width to the copy icon beside the phone number.
 */
const styles = StyleSheet.create({
  scroller: { flexShrink: 1 },
  card: { marginHorizontal: 15, padding: 12, gap: 7, borderRadius: 8 },
  line: { flexShrink: 1 },
  phone: { gap: 8 },
  fare: { marginLeft: 12, gap: 2 },
  expiry: { fontStyle: 'italic' },
  actions: { justifyContent: 'center', gap: 20, paddingTop: 12 },
});
