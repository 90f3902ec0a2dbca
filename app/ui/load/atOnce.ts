/**
 * For a `FlashList` of cards: the rows in sight are drawn and measured in one go, not two by two, and as far beyond them
 * as phones draw; browsers would draw twice that.
 */
export const atOnce = {
  drawDistance: 250,
  overrideProps: { initialDrawBatchSize: 30 },
  maintainVisibleContentPosition: { disabled: true },
} as const;
