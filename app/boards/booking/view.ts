/*
 * Creates the observable layout and filter of the booking picker; autoBind lets both methods be
 * passed as bare callbacks, and the filter is observed by reference, so it must be replaced and
 * not changed in place.
 */
import { makeAutoObservable, observableRef } from 'mobx';
import { defaultPickerFilter, type TripPickerFilter } from '@/domain/trips';

/** How the booking picker shows its trips, and which of them. */
export const createView = () =>
  makeAutoObservable(
    {
      type: 'grid' as 'grid' | 'list',
      filter: defaultPickerFilter,
      changeType() {
        this.type = this.type === 'grid' ? 'list' : 'grid';
      },
      setFilter(filter: TripPickerFilter) {
        this.filter = filter;
      },
    },
    { filter: observableRef },
    { autoBind: true },
  );

export type PickerView = ReturnType<typeof createView>;
