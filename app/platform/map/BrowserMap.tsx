import { DivIcon, Map as TileMap, Marker, TileLayer } from 'leaflet';
import { useEffect, useImperativeHandle, useRef, useState, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import type { Place } from '../location';
import { mapStyles } from './mapStyles';
import type { MapViewProps } from './types';

const TILES = process.env.EXPO_PUBLIC_MAP_TILES ?? '';
const SECONDS = 0.6;

const pointOf = ({ latitude, longitude }: Place): [number, number] => [latitude, longitude];

interface PinProps {
  map: TileMap;
  at: Place;
  children: ReactNode;
}

/** Stands with its middle at a place of the map. */
function Pin({ map, at, children }: PinProps) {
  const [{ html, marker }] = useState(() => {
    const element = document.createElement('div');
    const icon = new DivIcon({ html: element, className: '', iconSize: [0, 0] });
    return { html: element, marker: new Marker(pointOf(at), { icon, interactive: false, keyboard: false }) };
  });
  useEffect(() => {
    marker.addTo(map);
    return () => void marker.remove();
  }, [map, marker]);
  const [latitude, longitude] = pointOf(at);
  useEffect(() => void marker.setLatLng([latitude, longitude]), [marker, latitude, longitude]);
  return createPortal(<div className="map-pin">{children}</div>, html);
}

/** A map of pictures that the address in the settings gives. */
export default function BrowserMap(props: MapViewProps) {
  const { ref, device, marker, title, children } = props;
  const frame = useRef<HTMLDivElement>(null);
  const [first] = useState(props);
  const [map, setMap] = useState<TileMap>();
  const [isNamed, setNamed] = useState(false);

  useEffect(() => {
    if (!frame.current) return undefined;
    const [latitude, longitude] = pointOf(first.start);
    const half = first.span / 2;
    const opened = new TileMap(frame.current, { zoomControl: false, attributionControl: false });
    opened.fitBounds([
      [latitude - half, longitude - half],
      [latitude + half, longitude + half],
    ]);
    new TileLayer(TILES).addTo(opened);
    setMap(opened);
    return () => void opened.remove();
  }, [first]);

  useImperativeHandle(
    ref,
    () => ({ moveTo: (place) => map?.panTo(pointOf(place), { animate: true, duration: SECONDS }) }),
    [map],
  );

  return (
    <>
      <style href="map" precedence="default">
        {mapStyles}
      </style>
      <div ref={frame} data-testid="map" style={{ position: 'absolute', inset: 0 }} />
      {map && (
        <>
          <Pin map={map} at={device}>
            <div className="map-device" />
          </Pin>
          <Pin map={map} at={marker}>
            <button type="button" aria-label={title} onClick={() => setNamed(!isNamed)}>
              {children}
            </button>
            {isNamed && title !== '' && <div className="map-title">{title}</div>}
          </Pin>
        </>
      )}
    </>
  );
}
