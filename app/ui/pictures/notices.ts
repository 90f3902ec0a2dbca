/*
 * Builds the signs for messages, mostly from one outline used twice, as pale surface and as line,
 * with a few strokes inside to give the meaning.
 */
import { accent, box, circle, icon, ink, line, soft } from './drawing';

/**
 * Shared by three signs, which differ only in the strokes inside.
 */
const ring = circle(12, 12, 9);
/**
 * The corners are rounded by arcs of radius 1.85, and the path is closed, so it can be filled too.
 */
const triangle =
  'M10.4 4.1 2.9 17.3a1.85 1.85 0 0 0 1.6 2.8h15a1.85 1.85 0 0 0 1.6-2.8L13.6 4.1a1.85 1.85 0 0 0-3.2 0Z';
/**
 * The rim is at y 16.6; the clapper is a separate accent below it.
 */
const bell = 'M6 10a6 6 0 0 1 12 0c0 4.8 2 6.6 2 6.6H4S6 14.8 6 10Z';

/** Signs of the banner and of short notices. */
export const notices = {
  ic_info_circle: icon(soft(ring), ink(ring, 'M12 11.2v5M12 7.9v.01')),
  ic_exclamation_circle: icon(soft(ring), ink(ring, 'M12 7.6v5.2M12 16.2v.01')),
  ic_exclamation_triangle: icon(soft(triangle), ink(triangle, 'M12 9.2v4.2M12 16.7v.01')),
  ic_check_circle: icon(soft(ring), ink(ring, 'M8 12.3l2.8 2.8 5.2-5.6')),
  ic_times: icon(ink('M6.5 6.5l11 11M17.5 6.5l-11 11')),
  ic_bell: icon(soft(bell), ink(bell, 'M12 4V2.8'), accent('M9.8 19.7a2.3 2.3 0 0 0 4.4 0')),
  ic_update: icon(
    ink('M19.8 10.6A8 8 0 0 0 5.6 7.2L4 9.2M4 4.6v4.6h4.6'),
    accent('M4.2 13.4a8 8 0 0 0 14.2 3.4l1.6-2M20 19.4v-4.6h-4.6'),
  ),
  ic_loading: icon(soft(box(2.5, 4.5, 19, 15, 3.5)), line('edge', 1.6, 'M8.4 12v.01M12 12v.01M15.6 12v.01')),
};
