/*
 * Binds this screen's name to the shared tracker, for contract code to use.
 */
import { trackerOf } from '@/core/tracking';

export const track = trackerOf('screen_trip_contract');
