/** The pages that a frame has shown. Its own history is that of the whole browser tab, the app's page included. */
export interface Trail {
  addresses: readonly string[];
  at: number;
}

export const emptyTrail: Trail = { addresses: [], at: -1 };

export const addressAt = ({ addresses, at }: Trail, by = 0): string => addresses[at + by] ?? '';

/** A page was opened, or one that is here already has loaded again. */
export function visit(trail: Trail, address: string): Trail {
  if (trail.at >= 0 && addressAt(trail) === address) return trail;
  return { addresses: [...trail.addresses.slice(0, trail.at + 1), address], at: trail.at + 1 };
}

/** To a page before or after this one. Those whose address the browser hides cannot be opened again. */
export const step = (trail: Trail, by: number): Trail =>
  addressAt(trail, by) ? { ...trail, at: trail.at + by } : trail;
