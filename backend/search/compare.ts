const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').replace(/[đĐ]/g, 'd').toLowerCase();

/** Whether what somebody typed finds a code: letters in any case. */
export const findsCode = (code: string, typed: string) => code !== '' && code.toUpperCase() === typed.toUpperCase();

/** A part of the name is enough, with or without its accents. */
export const findsName = (name: string, typed: string) => fold(name).includes(fold(typed));

/** The beginning is enough. */
export const findsPhone = (phone: string, typed: string) => phone !== '' && phone.startsWith(typed);
