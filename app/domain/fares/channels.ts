const SalesChannel = {
  ALL: 0,
  KWB: 1,
  AGENT: 2,
  KWB_AGENT: 4,
  CS: 8,
  KWB_MOBILE_APP: 16,
  KWB_AFF: 32,
  WEB_APP_BOP: 64,
  OPX: 128,
  DRIVER_APP: 256,
} as const;

export type ChannelTest = (channel: number) => boolean;

/** A channel, or a question about several: `(sells) => sells(1) || sells(8)`. */
export type ApplyFor = number | ((sells: ChannelTest) => boolean);

export function isSoldThrough(applyFor: string | number | undefined, asked: ApplyFor): boolean {
  const channels = Number(applyFor) || 0;
  if (channels === SalesChannel.ALL) return true;
  const both = (channels & SalesChannel.KWB_AGENT) !== 0;
  const sells: ChannelTest = (channel) =>
    (channels & channel) !== 0 || (both && (channel === SalesChannel.KWB || channel === SalesChannel.AGENT));
  return typeof asked === 'function' ? asked(sells) : sells(asked);
}
