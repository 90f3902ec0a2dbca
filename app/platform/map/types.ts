import type { ReactNode, Ref } from 'react';
import type { Place } from '../location';

export interface MapHandle {
  /** Brings a place into the middle. How near one looks stays as it is. */
  moveTo(place: Place): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  /** The middle of what is first seen. */
  start: Place;
  /** Degrees from edge to edge, at first. */
  span: number;
  /** Where the device is. */
  device: Place;
  marker: Place;
  /** Names the marker once it is touched. */
  title: string;
  /** The marker's picture: it stands with its middle at the place. */
  children: ReactNode;
}
