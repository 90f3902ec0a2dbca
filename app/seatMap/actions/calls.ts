import { passengerCalls } from '@/trip/calls';
import { callingSheet } from '../handles';
import { track } from '../track';

export const calls = passengerCalls(callingSheet, track);
