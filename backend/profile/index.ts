/*
 * Serves a company's rating and reviews, and lets signed-in users add, change and delete replies.
 * Requests arrive through the route table at the end, and `companyOf` settles which company the
 * caller may work with before its reviews are shown or changed. Reviews are filtered and paged in
 * their stored form and turned into the clients' field names last. Replies are changed directly on
 * the review held by the world, so later reads show them.
 */
import { fields, list, number, text, texts, type Fields } from '../http/fields';
import { pageOf } from '../http/paging';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { Service, UserCall } from '../http/service';
import { instantOf } from '../world/clock';
import { ratingOf, type Reply, type Review } from '../world/reviews/reviews';

/**
 * A time of 16 characters, such as "2026-03-10 09:00", has no seconds and gets ":00"; a longer one
 * is taken as it is. The result is in UTC.
 */
const instant = (wall: string) => new Date(instantOf(wall.length > 16 ? wall : `${wall}:00`)).toISOString();

const sentReply = ({ id, author, at, content }: Reply) => ({
  id,
  created_by: author,
  created_at: instant(at),
  content,
});

/** Clients outside a browser need whole addresses. */
const addressOf = (path: string, origin: string) => (path.startsWith('/') ? origin + path : path);

/**
 * Takes the origin first, so that the returned function can be handed straight to `map`.
 */
const sentReview = (origin: string) => (review: Review) => ({
  id: review.id,
  social_avatar: review.avatar,
  name: review.name,
  booking_code: review.bookingCode,
  trip_date: instant(`${review.date} ${review.time}`),
  trip_name: review.tripName,
  driver_ids: review.driverIds,
  vehicle_id: review.vehicleId || null,
  rating: { main_review_value: review.stars },
  created_at: instant(review.at),
  rv_main: Object.entries(review.scores).map(([name, value]) => ({
    main_review_name: name,
    main_review_value: value,
  })),
  comment: review.comment,
  images: review.images.map((path) => addressOf(path, origin)),
  company_reply: review.replies.map(sentReply),
});

function company({ world, path, caller }: UserCall) {
  // Refuses a company that the caller may not see, before any review is read.
  const companyId = companyOf(caller, path.companyId);
  const { overall, stars, categories } = ratingOf(world.reviews.filter((review) => review.companyId === companyId));
  return {
    data: {
      overall: { rv_main_value: overall },
      statisticsReview: stars,
      rating: categories.map(({ name, label, value }) => ({ rv_main_name: name, label, rv_main_value: value })),
    },
  };
}

/** Whether a moment lies between the bounds of a filter; a filter without bounds takes all. */
function isWithin(moment: string, asked: unknown): boolean {
  // Bounds are compared as text, which works because year, month, day and time stand in fixed
  // widths from largest to smallest. The upper bound is cut to 19 characters to match moments
  // without milliseconds: "2026-03-10 23:59:59.999" becomes "2026-03-10 23:59:59", and a review at
  // 23:59:00 still fits.
  const { from, to } = fields(asked);
  return (!text(from) || moment >= text(from)) && (!text(to) || moment <= text(to).slice(0, 19));
}

/** Nothing chosen takes all; -1 stands for trips that have none. */
function isChosen(ids: readonly number[], asked: unknown): boolean {
  // One match is enough: [5, 4] takes reviews with either number of stars. A review without ids
  // can be matched by -1 alone.
  const chosen = list(asked).map(number);
  return chosen.length === 0 || (ids.length === 0 ? chosen.includes(-1) : ids.some((id) => chosen.includes(id)));
}

/**
 * A review has to pass every filter that is set. Single values are wrapped in a list for
 * `isChosen`, and a missing vehicle becomes an empty list, or -1 would not find it.
 */
const fits = (asked: Fields) => (review: Review) =>
  (!text(asked.booking_code) || review.bookingCode === text(asked.booking_code)) &&
  isWithin(`${review.at}:00`, asked.created_at) &&
  isWithin(`${review.date} ${review.time}:00`, asked.trip_date) &&
  isChosen([review.routeId], asked.trip_id) &&
  isChosen(review.vehicleId ? [review.vehicleId] : [], asked.vehicle_id) &&
  isChosen(review.driverIds, asked.driver_id) &&
  isChosen([review.stars], asked.rating) &&
  (texts(asked.trip_time).length === 0 || texts(asked.trip_time).includes(review.time));

function reviews({ world, query, caller, origin }: UserCall) {
  const companyId = companyOf(caller, query.companyId ?? query.company);
  const found = world.reviews.filter((review) => review.companyId === companyId).filter(fits(query));
  // Counted over all matches, not over the page sent: 40 reviews at 10 a page make 4. A missing or
  // zero `per_page` counts as 10, and no matches give 0 pages.
  const pages = Math.ceil(found.length / (number(query.per_page) || 10));
  return { data: { items: pageOf(found, query).map(sentReview(origin)), total_pages: pages, total: found.length } };
}

function reviewOf({ world, path, caller }: UserCall): Review {
  const review = world.reviews.find(({ id }) => id === number(path.reviewId));
  if (!review) return notFound('Không tìm thấy đánh giá');
  // Called for its check alone: the path names just a review, so the company to check comes from
  // the review itself.
  companyOf(caller, review.companyId);
  return review;
}

const replyOf = (review: Review, { path }: UserCall): Reply =>
  review.replies.find(({ id }) => id === number(path.replyId)) ?? notFound('Không tìm thấy phản hồi');

/**
 * Trimmed first, so a reply of blanks counts as empty and is refused.
 */
const contentOf = ({ body }: UserCall) => text(body.content).trim() || refuse('Phản hồi không được để trống');

function addReply(call: UserCall) {
  const { world, caller } = call;
  // The review and the text are checked before an id is drawn, so a refused request changes
  // nothing.
  const review = reviewOf(call);
  const content = contentOf(call);
  const reply = { id: world.nextId(), author: caller.user.fullName, at: world.clock.wall(), content };
  review.replies = [...review.replies, reply];
  return { data: { company_reply: sentReply(reply) } };
}

function changeReply(call: UserCall) {
  const review = reviewOf(call);
  const { id } = replyOf(review, call);
  // Author and time are rewritten too, so a changed reply carries the name of whoever changed it
  // last. Its id and its place in the list stay. The answer holds all replies of the review, while
  // adding answers with the new one alone.
  const change = { content: contentOf(call), author: call.caller.user.fullName, at: call.world.clock.wall() };
  review.replies = review.replies.map((reply) => (reply.id === id ? { ...reply, ...change } : reply));
  return { data: { company_reply: review.replies.map(sentReply) } };
}

function deleteReply(call: UserCall) {
  const review = reviewOf(call);
  // Looked up first because the filter below would pass over an unknown id without a word.
  const { id } = replyOf(review, call);
  review.replies = review.replies.filter((reply) => reply.id !== id);
}

/** What the public sees of a company: its rating, what its passengers wrote, and its answers. */
export const profileService: Service = {
  prefix: '/profile',
  signedIn: {
    'GET /company/:companyId': company,
    'GET /company/reviews': reviews,
    'POST /reviews/:reviewId/reply': addReply,
    'PUT /reviews/:reviewId/reply/:replyId': changeReply,
    'DELETE /reviews/:reviewId/reply/:replyId': deleteReply,
  },
};
