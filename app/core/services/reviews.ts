import { AppEnvironment } from '@/core/settings';
import { client, get, post, put, remove, type Data, type Params } from './endpoint';

/** The new reply, or after a change all of them. */
type Answered = Data<{ company_reply?: unknown }>;

/** The company's public profile, and what its customers say. */
export const KWBUser = client(
  { baseUrl: AppEnvironment.USER_PROFILE_SERVICE_URL },
  {
    getCompany: get<Params, Data<Params>>('/company/{companyId}'),
    getReview: get<Params, Data<{ items?: unknown; total_pages?: number }>>('/company/reviews'),
    postReply: post<Params, Answered>('/reviews/{reviewId}/reply'),
    putReply: put<Params, Answered>('/reviews/{reviewId}/reply/{replyId}'),
    deleteReply: remove('/reviews/{reviewId}/reply/{replyId}'),
  },
);
