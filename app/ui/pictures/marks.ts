/*
 * Builds small signs in white on a coloured ground: a plate, a disc or a map pin. The ground is
 * marked as lying under the lines, so when a picture is drawn in one tint it turns faint and the
 * sign can still be read.
 */
import { box, circle, disc, icon, line, plate, under, type Ink } from './drawing';

/**
 * The two short strokes become dots as wide as the line.
 */
const percent = 'M8.3 15.7l7.4-7.4M8.6 8.8v.01M15.4 15.2v.01';
/**
 * The outline stops short at the lower right, which leaves room for the tick or the exclamation
 * mark.
 */
const page = 'M16.6 10V9l-3-3H8.4a1 1 0 0 0-1 1v10a1 1 0 0 0 1 1h1.8M10.4 9.6h1.4';
/**
 * The tip is at y 22.6; the round part has radius 8.2 about (12, 9.7), so arrows belong around
 * that height.
 */
const pin = 'M12 22.6c4.6-4.6 8.2-8.2 8.2-12.9a8.2 8.2 0 1 0-16.4 0c0 4.7 3.6 8.3 8.2 12.9Z';

const place = (color: Ink, arrow: string) => icon(under(color, pin), line('white', 2, arrow));

/** Marks of seats and tickets. */
export const marks = {
  ic_lock_tol: plate('slate', box(7.4, 11, 9.2, 6.6, 1.4), 'M9.2 11V9.2a2.8 2.8 0 0 1 5.6 0V11'),
  ic_seat_eat: plate(
    'orange',
    'M9 6.4v11.2M6.8 6.4v2.8a2.2 2.2 0 0 0 4.4 0V6.4M15.2 17.6V6.4c2.2 1.4 2.6 4.6 2.2 6.8h-2.2',
  ),
  ic_booked_by_driver: plate('blue', circle(12, 12, 5.8), 'M6.4 11.4h11.2M12 11.6v6'),
  ic_incar: plate('green', 'M13.4 6.8h2a1.6 1.6 0 0 1 1.6 1.6v7.2a1.6 1.6 0 0 1-1.6 1.6h-2M6.4 12h7M10.8 9l3 3-3 3'),
  ic_outcar: plate('slate', 'M10.6 6.8h-2A1.6 1.6 0 0 0 7 8.4v7.2a1.6 1.6 0 0 0 1.6 1.6h2M10.8 12h6.8M14.8 9l3 3-3 3'),
  ic_pickup: place('green', 'M12 13.4V6.6M9 9.2l3-3 3 3'),
  ic_dropoff: place('red', 'M12 6v6.8M9 10.2l3 3 3-3'),
  ic_ticket_coupon: plate('red', percent),
  ic_voucher_ticket: plate(
    'violet',
    'M6.2 9.2V7.6h11.6v1.6M6.2 14.8v1.6h11.6v-1.6M6.2 9.4a2.6 2.6 0 0 1 0 5.2M17.8 9.4a2.6 2.6 0 0 0 0 5.2',
  ),
  ic_invoice_export: plate('blue', page, 'M12.2 15.6l2 2 3.6-4'),
  ic_invoice_request: plate('amber', page, 'M15.4 13v3M15.4 18.6v.01'),
  ic_confirmed: disc('violet', line('white', 2.2, 'M7.4 12.3l3.2 3.2 6-6.6')),
};
