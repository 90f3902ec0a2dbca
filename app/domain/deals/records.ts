// The maker's campaigns: whatever is optional here may be missing.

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

/** What a company has to be like to join a campaign. */
export interface SellerCondition {
  /** The lowest rating by customers, out of 5 */
  min_company_rating?: number;
  /** The lowest commission: đồng from 1000 on, else per cent */
  min_commission?: number;
  /** The highest incident score, in per cent */
  max_penalty_score?: number;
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

/** Days that a window leaves out */
export interface LeftOut {
  from?: string;
  to?: string;
}

/** The discount of a deal; amounts are in đồng, and 0 sets no limit. */
export interface TemplateInfo {
  /** A code of `COUPON_TYPE` */
  type?: number;
  /** A code of `COUPON_UNIT_TYPE` */
  unit?: number;
  coupon_value?: number;
  max_discount_value?: number;
  min_affect_value?: number;
  max_affect_value?: number;
  /** Tickets of one booking */
  min_num_of_ticket?: number;
  max_num_of_ticket?: number;
  apply_type?: number;
  apply_voucher_by_return_ticket_time?: string;
  max_apply_per_user?: number;
  max_ticket_per_trip?: number;
  is_apply_when_ticket_and_return_ticket_quantity_are_equal?: boolean;
  cancelable?: boolean;
  is_not_applicable_with_other_promotions?: boolean;
  is_apply_new_user?: number;
  apply_info?: { new_user_scope?: readonly unknown[] };
  /** How much of the discount the company pays, in per cent; the maker pays the rest. */
  sponsor_info?: { bus_operator_ratio?: number };
}

/** One deal of a campaign. */
export interface DealTemplate extends DealDocuments, BookingWindow {
  id?: number;
  campaign_deal_id?: number;
  /** A code of `DEAL_STATUS` */
  status?: number;
  name?: string;
  /** A code of `DEAL_TYPE` */
  deal_type?: number;
  seller_condition?: { is_must_registration_all_deal?: boolean };
  not_included_booking_date?: readonly LeftOut[];
  /** When the trips leave for which the deal holds */
  start_time?: string;
  start_date?: string;
  end_time?: string;
  end_date?: string;
  not_included_date?: readonly LeftOut[];
  /** One bit for each weekday, beginning with Sunday */
  date_of_week_value?: number;
  template_info?: TemplateInfo;
}

/** A deal that the company has joined, or had joined. */
export interface DealRegistration {
  campaign_deal_id?: number;
  deal_template_id?: number;
  /** 0 cancelled, 1 approved, 2 neither */
  status?: number;
  /** The deal as it was when the company joined */
  deal_template?: DealTemplate;
  deal_details?: readonly { item_info?: { remain?: number } }[];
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
