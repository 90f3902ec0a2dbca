import type { Fields } from '../../http/fields';

type Span = readonly [from: string, to: string];

/** Rich texts about a campaign or one of its deals. */
export interface Documents {
  benefit?: string;
  term_condition?: string;
  rule?: string;
}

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
  /** What a company has to be like, as clients read it. */
  conditions?: { min_company_rating: number; min_commission: number; max_penalty_score: number };
  documents: Documents;
}

/** One discount of a campaign. */
export interface Deal {
  id: number;
  campaignId: number;
  name: string;
  type: number;
  isMandatory: boolean;
  /** How much of the discount the company pays, in per cent. */
  share: number;
  booking: Span;
  /** The discount as clients read it, and whatever else tells this deal from others. */
  discount: Fields;
  rest?: Fields;
}

/** A deal that a company has joined, or had joined. */
export interface Registration {
  id: number;
  companyId: number;
  dealId: number;
  /** 0 cancelled, 1 approved */
  status: 0 | 1;
  /** When passengers may book, where that differs from the deal of today. */
  booking?: Span;
  /** Uses that its coupons have left. */
  remaining: readonly number[];
}

/** Deals that were put forward for a company, which decides on them together. */
export interface RegistrationRequest {
  id: number;
  companyId: number;
  campaignId: number;
  dealIds: readonly number[];
  approval: 'waiting' | 'approved' | 'rejected';
  submittedBy: string;
  submittedAt: string;
}
