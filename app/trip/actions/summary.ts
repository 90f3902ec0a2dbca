import { strings } from '@/core/texts';
import { SeatKeyUtil } from '@/domain/seats';

export const seatCodes = (keys: readonly string[]) => keys.map((key) => SeatKeyUtil.getCode(key)).join(', ');

/** "3 vé: " before the codes of the seats. */
export const seatCount = (keys: readonly string[]) => `${keys.length} ${strings('text_ticket').toLowerCase()}: `;

export const seatSummary = (keys: readonly string[]) => seatCount(keys) + seatCodes(keys);
