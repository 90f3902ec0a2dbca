/*
 * Reads passengers' ratings with their pictures, scores and the company's replies. Picture
 * addresses pass through webAddress, and those it rejects are left out. Nested lists that are
 * missing become empty ones, and unreadable points become 0, so a sparse rating can still be
 * shown.
 */
import { webAddress } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { criteria, type Criterion, type Review, type ReviewReply } from '@/domain/quality';
import { all, localDate, localTime, number, text, type Field, type Fields, type ServerRecord } from './convert';

/** Passengers' pictures lie anywhere in the web, and nowhere else. */
const pictures = (value: unknown) => JsonUtil.listIn(value).flatMap((address) => webAddress(String(address)) ?? []);

const reply: Fields<ReviewReply> = {
  id: text('id'),
  author: text('created_by'),
  date: localDate('created_at'),
  time: localTime('created_at'),
  content: text('content'),
};

/**
 * Serves the nested replies of a rating as well as convertReply. Null replies are dropped first,
 * and a missing list gives an empty one, not null.
 */
const replies = (value: unknown) => all(reply)(JsonUtil.recordsIn(value)) ?? [];

const points = number('main_review_value');

const scores: Field<Review['scores']> = (record) => {
  // When a name comes twice, the later score wins. The "|| 0" turns NaN into 0.
  const given = new Map(
    JsonUtil.recordsIn<ServerRecord>(record.rv_main).map((score) => [score.main_review_name, points(score) || 0]),
  );
  // The known criteria decide the keys: a criterion without a score gets 0, and a score under
  // another name is dropped.
  return Object.fromEntries(criteria.map((name) => [name, given.get(name) ?? 0])) as Record<Criterion, number>;
};

const review: Fields<Review> = {
  id: text('id'),
  // The single avatar is wrapped in a list to pass the same address check as the pictures.
  avatar: (record) => pictures([record.social_avatar])[0] ?? '',
  name: text('name'),
  bookingCode: text('booking_code'),
  tripName: text('trip_name'),
  tripDate: localDate('trip_date'),
  tripTime: localTime('trip_date'),
  driverIds: (record) => JsonUtil.listIn(record.driver_ids).map(String),
  vehicleId: text('vehicle_id'),
  stars: (record) => points(JsonUtil.recordIn(record.rating)) || 0,
  scores,
  date: localDate('created_at'),
  comment: text('comment'),
  images: (record) => pictures(record.images),
  replies: (record) => replies(record.company_reply),
};

export const reviews = { convertReview: all(review), convertReply: replies };
