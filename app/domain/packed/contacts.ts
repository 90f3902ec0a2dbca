import { record, text } from '@/core/packed';

/** Somebody to call: further fields are none of ours. */
export const contactInfo = record('|', { name: [0, text], phone: [1, text] });
