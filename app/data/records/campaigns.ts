/*
 * Reads the server's campaigns, deals, registrations and requests field by field into the app's
 * records. Small readers each take one field and give undefined for a value of the wrong type
 * instead of throwing. Tables of such readers are nested through inner and records, and at the end
 * one and all make converters of the finished tables. The tables are built once while the module
 * loads, so each must stand above those that use it, and convert can reuse the plan it keeps for
 * each table.
 */
import type {
  BookingWindow,
  Campaign,
  DealDocuments,
  DealRegistration,
  DealTemplate,
  LeftOut,
  RegistrationRequest,
  SellerCondition,
  TemplateInfo,
} from '@/domain/deals';
import { all, inner, isSet, one, records, type Field, type Fields, type ServerRecord } from './convert';

/** Every field has to be named, though each may be missing in a record. */
type Whole<T> = { [Name in keyof Required<T>]: T[Name] };

/**
 * The argument is the name in the server's record, while the key in a table is the app's name. A
 * misspelt argument still compiles and leaves the field missing in every record.
 */
type Optional<T> = (name: string) => Field<T | undefined>;

/**
 * A number becomes its text, 901 giving "901", and "" stays "". Null, true, lists and records
 * count as missing.
 */
const words: Optional<string> = (name) => (record) => {
  const value = record[name];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
};

/** Whatever is no amount is missing. */
const amount: Optional<number> = (name) => (record) => {
  // Going through words keeps out null and true, which Number would turn into 0 and 1. A 0
  // survives as the text "0", while "" is missing.
  const written = words(name)(record);
  return written && Number.isFinite(Number(written)) ? Number(written) : undefined;
};

/** A condition that was left open counts as 0, while one that is missing is met by nobody. */
const threshold: Optional<number> = (name) => (record) =>
  record[name] === null || record[name] === '' ? 0 : amount(name)(record);

/**
 * The pattern must not carry the g flag: test would then remember its position from one record to
 * the next.
 */
const like =
  (pattern: RegExp): Optional<string> =>
  (name) =>
  (record) => {
    const written = words(name)(record);
    return written && pattern.test(written) ? written : undefined;
  };
/**
 * Only the beginning is checked and the text is kept whole, so "2026-03-20 23:59:59" passes with
 * its time.
 */
const date = like(/^\d{4}-\d\d-\d\d/);
const time = like(/^\d\d?:\d\d/);

const documents: Fields<Whole<DealDocuments>> = {
  benefit: words('benefit'),
  term_condition: words('term_condition'),
  rule: words('rule'),
};

/**
 * Shared by campaigns and deals, so a change here reaches both.
 */
const booking: Fields<Whole<BookingWindow>> = {
  start_booking_time: time('start_booking_time'),
  start_booking_date: date('start_booking_date'),
  end_booking_time: time('end_booking_time'),
  end_booking_date: date('end_booking_date'),
};

/**
 * An empty min_commission is missing and not 0, unlike the two thresholds beside it.
 */
const condition: Fields<Whole<SellerCondition>> = {
  min_company_rating: threshold('min_company_rating'),
  min_commission: amount('min_commission'),
  max_penalty_score: threshold('max_penalty_score'),
};

const campaign: Fields<Whole<Campaign>> = {
  ...documents,
  ...booking,
  id: amount('id'),
  name: words('name'),
  banner: inner('banner', { banner_campaign_vi: words('banner_campaign_vi') }),
  start_date: date('start_date'),
  end_date: date('end_date'),
  start_registration_date: date('start_registration_date'),
  end_registration_date: date('end_registration_date'),
  sellerCount: amount('sellerCount'),
  seller_condition: inner('seller_condition', condition),
};

/**
 * An entry without its "to" stays in the list with that end undefined, so readers of the list must
 * expect half a range.
 */
const leftOut: Fields<Whole<LeftOut>> = { from: date('from'), to: date('to') };

/**
 * Missing amounts are undefined, but missing flags are false, and so is the text "0". Despite its
 * name, is_apply_new_user is read as an amount: 1 stays 1 and true counts as missing. The scope
 * always becomes a list: 2 gives [2], [1, 2] stays as it is, and a missing one gives [undefined],
 * not an empty list.
 */
const templateInfo: Fields<Whole<TemplateInfo>> = {
  type: amount('type'),
  unit: amount('unit'),
  coupon_value: amount('coupon_value'),
  max_discount_value: amount('max_discount_value'),
  min_affect_value: amount('min_affect_value'),
  max_affect_value: amount('max_affect_value'),
  min_num_of_ticket: amount('min_num_of_ticket'),
  max_num_of_ticket: amount('max_num_of_ticket'),
  apply_type: amount('apply_type'),
  apply_voucher_by_return_ticket_time: words('apply_voucher_by_return_ticket_time'),
  max_apply_per_user: amount('max_apply_per_user'),
  max_ticket_per_trip: amount('max_ticket_per_trip'),
  is_apply_when_ticket_and_return_ticket_quantity_are_equal: isSet(
    'is_apply_when_ticket_and_return_ticket_quantity_are_equal',
  ),
  cancelable: isSet('cancelable'),
  is_not_applicable_with_other_promotions: isSet('is_not_applicable_with_other_promotions'),
  is_apply_new_user: amount('is_apply_new_user'),
  apply_info: inner('apply_info', { new_user_scope: ({ new_user_scope: scope }: ServerRecord) => [scope].flat() }),
  sponsor_info: inner('sponsor_info', { bus_operator_ratio: amount('bus_operator_ratio') }),
};

const deal: Fields<Whole<DealTemplate>> = {
  ...documents,
  ...booking,
  id: amount('id'),
  campaign_deal_id: amount('campaign_deal_id'),
  status: amount('status'),
  name: words('name'),
  deal_type: amount('deal_type'),
  seller_condition: inner('seller_condition', {
    // Only a real true counts here. The number 1 and the text "true" do not, though isSet would
    // accept both.
    is_must_registration_all_deal: (record: ServerRecord) => record.is_must_registration_all_deal === true,
  }),
  not_included_booking_date: records('not_included_booking_date', leftOut),
  start_time: time('start_time'),
  start_date: date('start_date'),
  end_time: time('end_time'),
  end_date: date('end_date'),
  not_included_date: records('not_included_date', leftOut),
  date_of_week_value: amount('date_of_week_value'),
  template_info: inner('template_info', templateInfo),
};

/**
 * Uses the same table as a deal of its own. Without a deal_template the registration remains, and
 * its two ids still tell which deal it belongs to.
 */
const registration: Fields<Whole<DealRegistration>> = {
  campaign_deal_id: amount('campaign_deal_id'),
  deal_template_id: amount('deal_template_id'),
  status: amount('status'),
  deal_template: inner('deal_template', deal),
  deal_details: records('deal_details', { item_info: inner('item_info', { remain: amount('remain') }) }),
};

/**
 * Has no type of its own here: its shape is checked where the request below takes it in as
 * temp_data.
 */
const proposal = {
  items: records('items', { dealTemplate: inner('dealTemplate', { id: amount('id') }) }),
  campaign: inner('campaign', {
    id: amount('id'),
    name: words('name'),
    endRegistrationDate: date('endRegistrationDate'),
  }),
};

/**
 * When metadata or temp_data is no record, it is undefined at that level and the request itself
 * stays.
 */
const request: Fields<Whole<RegistrationRequest>> = {
  // Goes back to the service as it came.
  id: ({ id }) => (typeof id === 'number' || typeof id === 'string' ? id : undefined),
  approval_status: words('approval_status'),
  submitted_at: date('submitted_at'),
  submitted_by: words('submitted_by'),
  metadata: inner('metadata', { temp_data: inner('temp_data', proposal) }),
};

/** The maker's campaigns. What a record lacks, or has of another type, is missing, and costs no other field. */
export const campaigns = {
  convertCampaign: one(campaign),
  convertCampaigns: all(campaign),
  convertDeals: all(deal),
  convertDealRegistrations: all(registration),
  convertRegistrationRequests: all(request),
};
