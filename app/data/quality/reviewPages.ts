import { compareStructural, makeAutoObservable, observableRef } from 'mobx';
import { elapsed } from '@/core/dates';
import { keepUnchanged, load, loadFlags, type Outcome } from '@/data/stores';
import { reviewParameters, type Review, type ReviewFilter, type ReviewReply } from '@/domain/quality';
import { readReviews, type ReviewPage } from './reviews';

/** So long the list waits for another change of its filter. */
const PAUSE = 300;

/** So long a page that did not come is not asked for again by scrolling alone. */
const REST = 1000;

const unread = () => ({
  ...loadFlags(),
  reviews: [] as readonly Review[],
  /** The last page that has arrived, and how many there are. */
  last: 0,
  pages: 1,
  extending: false,
  /** When a further page failed to come; 0 when none did. */
  missedAt: 0,
});

/** Of two lists each has its own newest answer. */
let opened = 0;

/** The reviews of one list, read page by page as the user comes to their end. */
export function openReviews(filter: ReviewFilter) {
  let pause: ReturnType<typeof setTimeout> | undefined;
  opened += 1;
  const name = `reviews ${opened}`;
  const list = {
    ...unread(),
    filter,

    /** The first page again, for somebody who waits for it. */
    reload() {
      this.refreshing = true;
      return this.read();
    },
    read() {
      clearTimeout(pause);
      pause = undefined;
      this.extending = false;
      this.missedAt = 0;
      return this.load(1);
    },
    /** The page after the last one that has arrived. */
    async extend() {
      const isBusy = this.loading || this.refreshing || this.extending || pause !== undefined;
      if (isBusy || this.last >= this.pages || elapsed() - this.missedAt < REST) return;
      this.extending = true;
      this.setExtended(await this.load(this.last + 1));
    },
    setExtended(outcome: Outcome) {
      this.extending = false;
      this.missedAt = outcome === 'failed' ? elapsed() : 0;
    },
    /** Somebody asked for the page that did not come. */
    tryAgain() {
      this.missedAt = 0;
      return this.extend();
    },
    load(page: number) {
      return load(name, {
        subject: () => (pause ? undefined : JSON.stringify(reviewParameters(this.filter))),
        read: () => readReviews(this.filter, page),
        write: (found: ReviewPage) => this.take(found, page),
        // Reviews that are there stay when a further page fails, and scrolling on asks for it again.
        main: page === 1 ? this : undefined,
      });
    },
    take({ reviews, pages }: ReviewPage, page: number) {
      const before = page === 1 ? [] : this.reviews;
      // A new review moves all others down: the next page begins with one that is there already.
      const known = new Set(before.map(({ id }) => id).filter(Boolean));
      const all = [...before, ...reviews.filter(({ id }) => !known.has(id))];
      this.reviews = keepUnchanged(all, this.reviews, ({ id }) => id, compareStructural);
      this.pages = pages;
      this.last = page;
    },

    /** Only what the service looks for is read anew. */
    narrow(changes: Partial<ReviewFilter>) {
      const next = { ...this.filter, ...changes };
      const isSame = compareStructural(reviewParameters(next), reviewParameters(this.filter));
      this.filter = next;
      if (isSame) return;
      Object.assign(this, unread());
      clearTimeout(pause);
      pause = setTimeout(() => void this.read(), PAUSE);
    },
    setReplies(id: string, replies: readonly ReviewReply[]) {
      this.reviews = this.reviews.map((review) => (review.id === id ? { ...review, replies } : review));
    },
    close() {
      clearTimeout(pause);
    },
  };
  return makeAutoObservable(
    list,
    { filter: observableRef, reviews: observableRef, failure: observableRef },
    { autoBind: true },
  );
}

export type ReviewList = ReturnType<typeof openReviews>;
