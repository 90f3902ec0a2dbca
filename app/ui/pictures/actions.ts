/*
 * Builds the action icons from path strings on a grid of 24 by 24. Most stack a pale surface, dark
 * lines and an accent on top that tells related icons apart, and the order of the layers decides
 * what covers what. Outlines used more than once are constants; open ones are closed only for the
 * surface. A stroke of length .01 shows as a dot, because line ends are round.
 */
import { accent, box, circle, fill, icon, ink, soft } from './drawing';

/**
 * The side notches are half circles of radius 2, from y 10 to 14.
 */
const ticket =
  'M3 8a1.8 1.8 0 0 1 1.8-1.8h14.4A1.8 1.8 0 0 1 21 8v2a2 2 0 0 0 0 4v2a1.8 1.8 0 0 1-1.8 1.8H4.8A1.8 1.8 0 0 1 3 16v-2a2 2 0 0 0 0-4Z';
/**
 * Left open at the lower right, where the pencil lies. For the surface `v7.4Z` closes it: from y
 * 8.8 down to 16.2, the height at which the line began.
 */
const openTicket =
  'M10.6 16.2H4.8A1.8 1.8 0 0 1 3 14.4v-1.6a2 2 0 0 0 0-4V7.2a1.8 1.8 0 0 1 1.8-1.8h14.4A1.8 1.8 0 0 1 21 7.2v1.6';
const pencil = 'M12.8 20.6l.5-2.8 5.2-5.2a1.6 1.6 0 0 1 2.3 2.3l-5.2 5.2Z';
const note = box(2.5, 6, 19, 12, 2);
/**
 * The lower edge is broken from x 7 to 17, just where `slip`, 10 wide, comes out. The surface uses
 * `printerBody`, which has the same outline without the gap.
 */
const printer = 'M7 16.8H5a2 2 0 0 1-2-2v-4.6a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v4.6a2 2 0 0 1-2 2h-2M7 8.2V3.8h10v4.4';
const slip = box(7, 13.2, 10, 7.2, 0.8);
const printerBody = box(3, 8.2, 18, 8.6, 2);
/**
 * Both shackles start on its upper edge at y 10.6; the locked one returns there, the unlocked one
 * ends in the air.
 */
const lockBody = box(5, 10.6, 14, 9.8, 2.2);
/**
 * Open on the left, where the arrow passes. `wayOut` is its mirror image about x 12, so a change
 * to one belongs in the other.
 */
const doorway = 'M12.8 3.8h4.9a1.8 1.8 0 0 1 1.8 1.8v12.8a1.8 1.8 0 0 1-1.8 1.8h-4.9';
const wayOut = 'M11.2 3.8H6.3a1.8 1.8 0 0 0-1.8 1.8v12.8a1.8 1.8 0 0 0 1.8 1.8h4.9';
const coach = 'M3 5.8a1.8 1.8 0 0 1 1.8-1.8h11a1.8 1.8 0 0 1 1.7 1.2l1.6 4.2.1.6v2a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1Z';
/**
 * Solid, unlike the strokes that `ink` makes, and centred on the coach's lower edge.
 */
const coachWheels = fill('ink', circle(7, 13.2, 1.8), circle(15.2, 13.2, 1.8));
/**
 * Three rises of 4.6 lead from y 20 to 6.2; `V20Z` drops to the floor again to close the surface.
 */
const steps = 'M3.8 20h4.8v-4.6h4.8v-4.6h4.8V6.2h2.4';
const globe = circle(12, 12, 8.6);
/**
 * Its top at y 10.6 is where the lid, 3.6 high from y 7, ends.
 */
const gift = box(4.2, 10.6, 15.6, 9.6, 1.4);

/** What can be done with a ticket, its passengers or a whole trip. */
export const actions = {
  ic_update_ticket: icon(
    soft(`${openTicket}v7.4Z`),
    ink(openTicket, 'M8.6 5.4v1.4M8.6 10v1.6M8.6 14.8v1.4'),
    accent(pencil),
  ),
  ic_pay_ticket: icon(soft(note), ink(note, 'M5.8 12v.01M18.2 12v.01'), accent(circle(12, 12, 2.7))),
  ic_print_ticket: icon(soft(printerBody), ink(printer, 'M17.4 11.2v.01'), accent(slip, 'M9.6 16.8h4.8')),
  ic_print_transit_ticket: icon(
    soft(printerBody),
    ink(printer, 'M17.4 11.2v.01'),
    accent(slip, 'M9.4 16.8h5M12.8 15.2l1.6 1.6-1.6 1.6'),
  ),
  ic_lock_tol_ticket: icon(soft(lockBody), ink(lockBody, 'M8 10.6V8a4 4 0 0 1 8 0v2.6'), accent('M12 14.4v2.2')),
  ic_unlock_tol_ticket: icon(soft(lockBody), ink(lockBody, 'M8 10.6V7.4a4 4 0 0 1 7.7-1.5'), accent('M12 14.4v2.2')),
  ic_enter_ticket: icon(soft(`${steps}V20Z`), ink(steps), accent('M4.6 11.6l6.2-6.2M5.8 5.4h5v5')),
  ic_exit_ticket: icon(soft(`${steps}V20Z`), ink(steps), accent('M10.8 5.4l-6.2 6.2M4.6 6.6v5h5')),
  ic_boarding_enter: icon(soft(`${doorway}Z`), ink(doorway), accent('M4 12h11M11 8l4 4-4 4')),
  ic_boarding_exit: icon(soft(`${wayOut}Z`), ink(wayOut), accent('M9 12h11M16 8l4 4-4 4')),
  ic_round_ticket: icon(ink('M4 9.2h16l-4.6-4.6'), accent('M20 14.8H4l4.6 4.6')),
  ic_coupon: icon(soft(ticket), ink(ticket), accent('M9.4 14.6l5.2-5.2M9.6 9.6v.01M14.4 14.4v.01')),
  ic_change_time: icon(
    soft(circle(11.6, 11.6, 8.4)),
    ink('M20 10.6a8.5 8.5 0 1 0-9.4 9.4', 'M11.6 7v4.8l2.4 1.5'),
    accent(pencil),
  ),
  ic_export_trip: icon(soft(coach), ink(coach, 'M3 8.6h15.8'), coachWheels, accent('M4 19.4h16M17 16.6l3 2.8-3 2.8')),
  ic_import_trip: icon(soft(coach), ink(coach, 'M3 8.6h15.8'), coachWheels, accent('M20 19.4H4M7 16.6l-3 2.8 3 2.8')),
  ic_sell_offline: icon(
    soft(globe),
    ink(
      globe,
      'M3.4 12h17.2M12 3.4c2.4 2.3 3.6 5.2 3.6 8.6s-1.2 6.3-3.6 8.6c-2.4-2.3-3.6-5.2-3.6-8.6s1.2-6.3 3.6-8.6Z',
    ),
    accent('M4 4l16 16'),
  ),
  ic_gift_voucher: icon(
    soft(gift),
    ink(gift, box(3, 7, 18, 3.6, 1)),
    accent('M12 7v13.2M12 7C10.6 3.4 6.8 2.6 6.8 5c0 1.4 2 2 5.2 2ZM12 7c1.4-3.6 5.2-4.4 5.2-2 0 1.4-2 2-5.2 2Z'),
  ),
};
