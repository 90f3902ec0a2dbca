import { fields, number, text, texts } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { Caller, UserCall } from '../http/service';
import type { World } from '../world';
import { readDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import type { Bucket } from '../world/tickets/documents';
import { isSame, routeOf } from '../world/trips/trips';

const LARGEST = 100;
/** How much of a batch is done when somebody asks for the first time. */
const AT_FIRST = 0.4;

const SUCCEEDED = 1;
const FAILED = 3;

export function bucketFor(world: World, caller: Caller, id: number): Bucket {
  const bucket = world.buckets.find((each) => each.id === id);
  return bucket && worksFor(caller, bucket.companyId) ? bucket : notFound('Không tìm thấy đợt xuất vé');
}

const departureFrom = (asked: Record<string, unknown>) => ({
  routeId: number(asked.route_id),
  date: readDate(text(asked.trip_date)),
  time: text(asked.trip_time),
});

const record = ({ id, action, amount, size, failed, createdBy, firstNumber }: Bucket, origin: string) => ({
  id,
  action,
  amount,
  size,
  printed_count: action === 'publish' ? size - failed : 0,
  created_by: createdBy,
  prev_total_size: firstNumber - 1,
  lookup_urls: Array.from({ length: size }, (_, index) => `${origin}/pages/home?code=B${id}N${firstNumber + index}`),
});

const ofTrip = (world: World, companyId: number, trip: ReturnType<typeof departureFrom>) =>
  world.buckets.filter((bucket) => bucket.companyId === companyId && isSame(bucket.departure, trip));

export function buckets({ world, query, caller, origin }: UserCall) {
  const found = ofTrip(world, companyOf(caller, query.company_id), departureFrom(query));
  return { data: found.map((bucket) => record(bucket, origin)) };
}

/** A batch of tickets without a seat; their numbers run on for each trip. */
export function makeBucket({ world, body, caller, origin }: UserCall) {
  const asked = fields(body.data);
  const companyId = companyOf(caller, asked.company_id);
  const departure = departureFrom(asked);
  const size = number(asked.size);
  if (!routeOf(world, departure.routeId)) return refuse('Không tìm thấy chuyến');
  if (size < 1 || size > LARGEST) return refuse('Số lượng vé không hợp lệ');
  const sold = ofTrip(world, companyId, departure).reduce((sum, bucket) => sum + bucket.size, 0);
  const isPublished = text(body.action) === 'publish';
  const bucket: Bucket = {
    id: world.nextId(),
    companyId,
    departure,
    action: isPublished ? 'publish' : 'print',
    amount: asked.amount === null || asked.amount === undefined ? null : number(asked.amount),
    size,
    failed: isPublished ? Math.min(world.nextFailures, size) : 0,
    createdBy: caller.user.username,
    firstNumber: sold + 1,
    reads: 0,
  };
  if (isPublished) world.nextFailures = 0;
  world.buckets.push(bucket);
  return { data: record(bucket, origin) };
}

/** How far a batch has come: further from read to read. */
export function counts({ world, query, caller }: UserCall) {
  const bucket = bucketFor(world, caller, number(query.bucket_id));
  bucket.reads += 1;
  const isDone = bucket.reads > 1;
  const succeeded = isDone ? bucket.size - bucket.failed : Math.floor(bucket.size * AT_FIRST);
  const rows = [
    { invoice_status: SUCCEEDED, count: succeeded },
    { invoice_status: FAILED, count: isDone ? bucket.failed : 0 },
  ];
  const wanted = texts(query.invoice_status).map(Number);
  // A status that no ticket has is left out.
  return { data: rows.filter(({ invoice_status, count }) => count > 0 && wanted.includes(invoice_status)) };
}
