import { accent, box, circle, disc, fill, icon, ink, line, plate, soft, under, type Ink } from './drawing';

const phone = box(6.4, 2.6, 11.2, 18.8, 2.4);
const pin = 'M12 21c4.4-4.8 6.6-8.2 6.6-11a6.6 6.6 0 0 0-13.2 0c0 2.8 2.2 6.2 6.6 11Z';
const bell = 'M6.4 16.6V11a5.6 5.6 0 0 1 11.2 0v5.6l1.4 1.8H5Z';
const head = box(4.4, 7.4, 15.2, 11.4, 3.4);
const star = 'm12 5.6 1.9 3.9 4.3.6-3.1 3 .7 4.3-3.8-2-3.8 2 .7-4.3-3.1-3 4.3-.6Z';

/** A medal for each place among the deals. */
const deal = (color: Ink) =>
  icon(line(color, 2.4, 'M8.4 14.6 6.6 21l5.4-2.6 5.4 2.6-1.8-6.4'), under(color, circle(12, 9.4, 7)), fill('white', star));

/** The maker's mark, its offers and what is new. */
export const offers = {
  ic_logo: icon(
    fill('accent', 'M5 3h14a2.6 2.6 0 0 1 2.6 2.6v9.8A2.6 2.6 0 0 1 19 18H5a2.6 2.6 0 0 1-2.6-2.6V5.6A2.6 2.6 0 0 1 5 3Z'),
    fill('white', box(5, 6, 6, 5, 1), box(13, 6, 6, 5, 1), circle(7.6, 14.6, 1.2), circle(16.4, 14.6, 1.2)),
    fill('accent', box(5, 18, 3, 3, 1), box(16, 18, 3, 3, 1)),
  ),
  ic_ads_app: icon(soft(phone), ink(phone, 'M10.6 18.6h2.8'), accent('m9.6 10.6 1.8 1.8 3.2-3.6')),
  ic_ads_gps: icon(soft(pin), ink(pin), accent(circle(12, 10, 2.5))),
  ic_ai_assistant: icon(
    soft(head),
    ink(head, 'M12 7.4V4.6M2.6 12v2.6M21.4 12v2.6'),
    accent(circle(12, 3.6, 1), 'M9 12.4v.6M15 12.4v.6M9.6 15.8h4.8'),
  ),
  ic_badge_new: disc('red', line('white', 2, 'M8.6 15.6V8.4l6.8 7.2V8.4')),
  ic_tag_new: plate('red', 'M8.6 15.6V8.4l6.8 7.2V8.4'),
  ic_notification: icon(soft(bell), ink(bell, 'M12 5.4V3.6M10 18.4a2 2 0 0 0 4 0'), fill('red', circle(17.4, 6.4, 2.8))),
  ic_deal_0: deal('slate'),
  ic_deal_1: deal('orange'),
  ic_deal_2: deal('blue'),
  ic_deal_3: deal('sun'),
};
