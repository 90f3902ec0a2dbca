// The maker's campaigns as its services send them: whatever is optional here may also be missing or null.

/** Rich texts about a campaign or a deal. */
export interface DealDocuments {
  benefit?: string;
  term_condition?: string;
  rule?: string;
}

/** The days, "YYYY-MM-DD", and times, "HH:mm" or empty, between which passengers may book with a deal. */
export interface BookingWindow {
  start_booking_time?: string;
  start_booking_date?: string;
  end_booking_time?: string;
  end_booking_date?: string;
}

/** What a company has to be like to join a campaign; numbers may come as texts. */
export interface SellerCondition {
  /** The lowest rating by customers, out of 5 */
  min_company_rating?: number | string | null;
  /** The lowest commission: đồng from 1000 on, else per cent */
  min_commission?: number | null;
  /** The highest incident score, in per cent */
  max_penalty_score?: number | string | null;
}

/** A campaign: deals that bus companies may join for a while. */
export interface Campaign extends DealDocuments, BookingWindow {
  id?: number;
  name?: string;
  banner?: { banner_campaign_vi?: string };
  /** "YYYY-MM-DD", as all its dates */
  start_date?: string;
  end_date?: string;
  /** On these days companies may join. */
  start_registration_date?: string;
  end_registration_date?: string;
  /** How many companies have joined */
  sellerCount?: number;
  seller_condition?: SellerCondition;
}

/** Deals that were put forward for the company, which approves or rejects them together. */
export interface RegistrationRequest {
  id?: number | string;
  approval_status?: string;
  /** Begins with the day, "YYYY-MM-DD" */
  submitted_at?: string;
  submitted_by?: string;
  metadata?: {
    temp_data?: {
      items?: readonly { dealTemplate?: { id?: number } }[];
      campaign?: {
        id?: number;
        name?: string;
        /** "YYYY-MM-DD HH:mm:ss": until then the company may decide */
        endRegistrationDate?: string;
      };
    };
  };
}
