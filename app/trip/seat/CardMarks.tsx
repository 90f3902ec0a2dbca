/*
 * Draws the row of small signs on the large card. Printed and confirmed have fixed places near the
 * front, the caller's label stands between them, and the remaining marks follow in the order of
 * the list. The invoice sign comes from a store lookup instead of the marks and is drawn by an
 * observer of its own.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPublished } from '@/domain/documents';
import type { Seat } from '@/domain/seats';
import type { TicketMark } from '@/domain/tickets';
import { KWBImage, KWBText } from '@/ui';
import { colors, fonts, metrics } from '@/ui/theme';
import { invoiceOf } from './papers';

/**
 * Printed and confirmed are missing on purpose, as `CardMarks` draws them itself; an entry here
 * would show them twice. A mark without a picture draws nothing in the loop.
 */
const pictures: Readonly<Partial<Record<TicketMark, string>>> = {
  boarded: 'ic_incar',
  gotOff: 'ic_outcar',
  bookedByDriver: 'ic_booked_by_driver',
  voucher: 'ic_voucher_ticket',
  discount: 'ic_ticket_coupon',
  meal: 'ic_seat_eat',
};

/**
 * Being a separate observer, it redraws alone when the seat's invoice arrives or changes.
 */
const InvoiceMark = observer(function InvoiceMark({ seat }: { seat: Seat }) {
  const invoice = invoiceOf(seat.code);
  if (!invoice) return null;
  return <KWBImage source={isPublished(invoice) ? 'ic_invoice_export' : 'ic_invoice_request'} style={styles.invoice} />;
});

interface CardMarksProps {
  seat: Seat;
  marks?: readonly TicketMark[];
  label?: ReactNode;
  hasInvoice: boolean;
}

/** Printed, confirmed, aboard and the like. */
export function CardMarks({ seat, marks = [], label, hasInvoice }: CardMarksProps) {
  // The mark serves as key in the loop, so a mark may occur only once in the list.
  return (
    <View style={styles.row}>
      {marks.includes('printed') && (
        <KWBText allowFontScaling={false} style={styles.printed}>
          ĐXV
        </KWBText>
      )}
      {label}
      {marks.includes('confirmed') && <KWBImage source="ic_confirmed" style={styles.picture} />}
      {hasInvoice && <InvoiceMark seat={seat} />}
      {marks.map((mark) => pictures[mark] && <KWBImage key={mark} source={pictures[mark]} style={styles.picture} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: 5, gap: 5 },
  picture: { width: 18, height: 18 },
  invoice: { width: 20, height: 20 },
  printed: {
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.greenHint,
    color: colors.primaryTextColor,
    fontFamily: fonts.medium,
    fontSize: metrics.smallText,
  },
});
