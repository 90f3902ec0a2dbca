import { makeAutoObservable, observableRef } from 'mobx';
import { Toast } from '@/core/dialogs';
import { postReply, putReply, type ReviewList } from '@/data/quality';
import type { Review, ReviewReply } from '@/domain/quality';

/** The answer that is being written. It belongs to the review for which it was begun. */
export function openDraft({ setReplies }: Pick<ReviewList, 'setReplies'>) {
  return makeAutoObservable(
    {
      review: undefined as Review | undefined,
      /** The reply that is changed; nothing for a new one. */
      replyId: undefined as string | undefined,
      text: '',
      isSending: false,
      /** What a failed attempt leaves stays there until somebody writes on. */
      isKept: false,

      begin(review: Review, reply?: ReviewReply) {
        const isOpen = this.review?.id === review.id && this.replyId === reply?.id;
        if (this.isSending || isOpen) return;
        Object.assign(this, { review, replyId: reply?.id, text: reply?.content ?? '', isKept: false });
      },
      setText(text: string) {
        if (!this.isSending) this.text = text;
      },
      goOn() {
        if (!this.isSending) this.isKept = false;
      },
      /** The user turned away from the box. */
      leave() {
        if (!this.isKept) this.review = undefined;
      },
      async send() {
        const { review, replyId, text } = this;
        if (!review || !text.trim() || this.isSending) return;
        Object.assign(this, { isSending: true, isKept: true });
        const outcome = await (replyId ? putReply(review, replyId, text) : postReply(review, text));
        this.finish(review, outcome);
      },
      finish(review: Review, outcome: Awaited<ReturnType<typeof postReply>>) {
        this.isSending = false;
        if (!outcome || outcome.state === 'failed') return;
        setReplies(review.id, outcome.replies);
        this.review = undefined;
        Toast.show(
          outcome.state === 'saved'
            ? 'Phản hồi khách hàng thành công'
            : 'Đồng nghiệp của bạn vừa phản hồi đánh giá này. Phản hồi của bạn chưa được gửi.',
        );
      },
    },
    { review: observableRef },
    { autoBind: true },
  );
}

export type Draft = ReturnType<typeof openDraft>;
