/** A phone's system shows its notices itself. */
export const NoticeCards = () => null;
