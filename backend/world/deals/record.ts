type Span = readonly [from: string, to: string];

/** What the maker offers bus companies for a while: deals that they may join. */
export interface Campaign {
  id: number;
  name: string;
  /** Companies to which it is open. */
  companies: readonly number[];
  /** Where its picture lies on this server. */
  banner?: string;
  /** Days on which companies may join, and days for which passengers may book. */
  registration: Span;
  booking: Span;
  /** How many companies have joined. */
  joined: number;
}

/** Deals of a campaign that were put forward for a company, which decides on them. */
export interface RegistrationRequest {
  id: number;
  companyId: number;
  campaignId: number;
  approval: 'waiting' | 'approved' | 'rejected';
}
