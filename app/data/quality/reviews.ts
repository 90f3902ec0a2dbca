import { quiet, readReply, sentList, type Reply } from '@/core/http';
import { KWBUser } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { askedCode, reviewParameters, type Review, type ReviewFilter } from '@/domain/quality';

const PAGE = 10;

export interface ReviewPage {
  reviews: readonly Review[];
  /** How many pages there are. */
  pages: number;
}

async function ask(which: object, page: number): Promise<Reply<ReviewPage>> {
  const { companyId } = AppSession.userInfo;
  const asked = { companyId, ...which, company: companyId, page, per_page: PAGE, status: 2, platform_type: 'ota' };
  return readReply(await KWBUser.getReview(asked, quiet), ({ data }) => {
    const reviews = KWBConverter.convertReview(sentList(data?.items ?? []));
    return reviews && { reviews, pages: Number(data?.total_pages) || 1 };
  });
}

export const readReviews = (filter: ReviewFilter, page: number) => ask(reviewParameters(filter), page);

/** A review as it is now. It is missing where it is gone, or has no booking code by which the service could find it. */
export async function readReview({ id, bookingCode }: Review): Promise<Reply<{ review?: Review }>> {
  const code = askedCode(bookingCode);
  if (!code) return { ok: true, status: 200, data: {} };
  return readReply(await ask({ booking_code: code }, 1), ({ reviews }) => ({
    review: reviews.find((review) => review.id === id),
  }));
}
