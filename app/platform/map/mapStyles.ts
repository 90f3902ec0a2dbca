/**
 * What the map needs to lie in its place, and how its pins look. The library's own style sheet would be loaded with the
 * first page, long before anybody opens a map.
 */
export const mapStyles = `
.leaflet-container { isolation: isolate; overflow: hidden; touch-action: none; background: #ddd; }
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-tile { visibility: hidden; user-select: none; -webkit-user-drag: none; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.map-pin { position: absolute; transform: translate(-50%, -50%); }
.map-pin button { display: block; padding: 0; border: 0; background: none; cursor: pointer; }
.map-device { width: 14px; height: 14px; border: 3px solid #fff; border-radius: 50%; background: #1a73e8; box-shadow: 0 1px 4px rgba(0, 0, 0, 0.4); }
.map-title { position: absolute; bottom: 100%; left: 50%; transform: translateX(-50%); padding: 6px 10px; border-radius: 6px; background: #fff; color: #222; font: 14px GoogleSans-Medium, sans-serif; white-space: nowrap; box-shadow: 0 1px 4px rgba(0, 0, 0, 0.4); }
`;
