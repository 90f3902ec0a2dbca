import { makeAutoObservable, observable, observableRef } from 'mobx';
import { strings } from '@/core/texts';
import { TripStore, VehicleStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import {
  cardsOf,
  classifierRule,
  keepCards,
  routeCard,
  rowsOf,
  type BoardRow,
  type TripCard,
  type TripClassifier,
} from '@/domain/trips';

interface Layout {
  classifier: TripClassifier;
  date: string;
  cards: readonly TripCard[];
  /** It starts unfolded. */
  first?: string;
}

type PutOnCards = (shown: readonly TripRecord[], classifier: TripClassifier) => readonly TripCard[];

/** What one board shows of the day's trips: those that pass its filter, on cards that can be folded. */
export function createBoard(initial: TripClassifier, putOnCards: PutOnCards) {
  const rows = new WeakMap<TripCard, { isOpen: boolean; rows: readonly BoardRow[] }>();
  let before: Layout = { classifier: initial, date: '', cards: [] };

  /** A card that nobody touched stays as it is when others come before it, until another day or filter is chosen. */
  function firstOf(cards: readonly TripCard[], classifier: TripClassifier, date: string) {
    const isAsBefore = classifier === before.classifier && date === before.date;
    const isThere = cards.some(({ key }) => key === before.first);
    return isAsBefore && isThere ? before.first : cards[0]?.key;
  }

  /** As long as nothing of a card changes its lines are the same objects, and are not drawn again. */
  function linesOf(card: TripCard, isOpen: boolean) {
    const known = rows.get(card);
    if (known?.isOpen === isOpen) return known.rows;
    const made = rowsOf(card, isOpen);
    rows.set(card, { isOpen, rows: made });
    return made;
  }

  return makeAutoObservable(
    {
      classifier: initial,
      /** What the user folded and unfolded, by the keys of the cards. */
      unfolded: observable.map<string, boolean>(),

      get trips(): readonly TripRecord[] {
        return TripStore.trips.filter(classifierRule(this.classifier, VehicleStore.vehicles, TripStore.groupRoutes));
      },
      get layout(): Layout {
        const { classifier } = this;
        const { fromDate: date } = TripStore;
        const cards = keepCards(putOnCards(this.trips, classifier), before.cards);
        before = { classifier, date, cards, first: firstOf(cards, classifier, date) };
        return before;
      },
      get rows(): readonly BoardRow[] {
        return this.layout.cards.flatMap((card) => linesOf(card, this.isOpen(card)));
      },

      isOpen({ key }: TripCard): boolean {
        return this.unfolded.get(key) ?? key === this.layout.first;
      },
      fold(card: TripCard) {
        this.unfolded.set(card.key, !this.isOpen(card));
      },
      setClassifier(classifier: TripClassifier) {
        this.classifier = classifier;
      },
    },
    { classifier: observableRef, unfolded: false },
    { autoBind: true },
  );
}

export type Board = ReturnType<typeof createBoard>;

/** All routes, as the filter wants them together. */
export const ofCompany: PutOnCards = (shown, classifier) =>
  cardsOf(shown, classifier, { routes: TripStore.routes, groups: TripStore.groupRoutes }, strings('text_all_trip'));

/** One route, which has its card also without trips. */
export const ofRoute =
  (routeId: string): PutOnCards =>
  (shown) =>
    TripStore.routes
      .filter(({ id }) => id === routeId)
      .map((route) => routeCard({ route, trips: shown.filter(({ baseId }) => baseId === routeId) }));
