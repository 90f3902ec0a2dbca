import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import NativeMap, { Marker } from 'react-native-maps';
import type { MapViewProps } from './types';

const MOVE = 600;
const MIDDLE = { x: 0.5, y: 0.5 };

/** The system's own map; it knows by itself where the device is. */
export default function PhoneMap({ ref, start, span, marker, title, children }: MapViewProps) {
  const map = useRef<NativeMap>(null);
  useImperativeHandle(
    ref,
    () => ({
      async moveTo(center) {
        const camera = await map.current?.getCamera();
        if (camera) map.current?.animateCamera({ ...camera, center }, { duration: MOVE });
      },
    }),
    [],
  );
  return (
    <NativeMap
      ref={map}
      style={StyleSheet.absoluteFill}
      initialRegion={{ ...start, latitudeDelta: span, longitudeDelta: span }}
      zoomEnabled
      showsUserLocation
      showsMyLocationButton={false}
    >
      <Marker coordinate={marker} title={title || undefined} anchor={MIDDLE}>
        {children}
      </Marker>
    </NativeMap>
  );
}
