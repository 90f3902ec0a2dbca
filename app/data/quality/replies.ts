import { isInDoubt, quiet, readReply, tellFailure, type Failure, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBUser } from '@/core/services';
import { KWBConverter } from '@/data/records';
import type { Review, ReviewReply } from '@/domain/quality';
import { readReview } from './reviews';

type Replies = readonly ReviewReply[];

/** What became of an answer. "answered": a colleague was first, and nothing was sent. A failure has been told. */
export type ReplyOutcome = { state: 'saved' | 'answered'; replies: Replies } | { state: 'failed' };

const failed: ReplyOutcome = { state: 'failed' };

/** Also where an answer came and cannot be read: the user is waiting to hear whether the public sees the reply. */
function tell(failure: Failure): ReplyOutcome {
  tellFailure(failure.kind === 'unexpected' ? { ...failure, kind: 'server' } : failure);
  return failed;
}

interface Change {
  send: () => Promise<Reply<Replies>>;
  /** Whether the replies show that the change was carried out. */
  isDone: (replies: Replies) => boolean;
}

/** Where no answer comes, the review tells whether the change was carried out. */
async function change(review: Review, { send, isDone }: Change): Promise<ReplyOutcome> {
  const reply = await send();
  if (reply.ok) return { state: 'saved', replies: reply.data };
  const now = isInDoubt(reply) ? await readReview(review) : reply;
  const replies = now.ok ? now.data.review?.replies : undefined;
  return replies && isDone(replies) ? { state: 'saved', replies } : tell(reply);
}

/** One change of a review's replies at a time; a second press gets nothing. */
const once = (review: Review, work: () => Promise<ReplyOutcome>) => inTurn('review replies', review.id, work);

const says =
  (content: string) =>
  ({ content: said }: ReviewReply) =>
    said.trim() === content.trim();

/** Answers a review that nobody has answered, as everybody will read it. */
export const postReply = (review: Review, content: string) =>
  once(review, async () => {
    const now = await readReview(review);
    if (!now.ok) return tell(now);
    const replies = now.data.review?.replies ?? [];
    // The own one may be there already, when its answer got lost.
    if (replies.length > 0) return { state: replies.some(says(content)) ? 'saved' : 'answered', replies };
    return change(review, {
      send: async () =>
        readReply(await KWBUser.postReply({ reviewId: review.id, content }, quiet), ({ data }) =>
          KWBConverter.convertReply(data?.company_reply ? [data.company_reply] : []),
        ),
      isDone: (written) => written.some(says(content)),
    });
  });

export const putReply = (review: Review, replyId: string, content: string) =>
  once(review, () =>
    change(review, {
      send: async () =>
        readReply(await KWBUser.putReply({ reviewId: review.id, replyId, content }, quiet), ({ data }) =>
          KWBConverter.convertReply(data?.company_reply),
        ),
      isDone: (written) => written.some((reply) => reply.id === replyId && says(content)(reply)),
    }),
  );

export const deleteReply = (review: Review, replyId: string) =>
  once(review, () => {
    const others = (replies: Replies) => replies.filter(({ id }) => id !== replyId);
    return change(review, {
      send: async () =>
        readReply(await KWBUser.deleteReply({ reviewId: review.id, replyId }, quiet), () => others(review.replies)),
      isDone: (written) => others(written).length === written.length,
    });
  });
