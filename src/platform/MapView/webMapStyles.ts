/** Styles for Leaflet's elements. Importing its own style sheet would add that to the page's first load. */
export const WEB_MAP_STYLES = `
.leaflet-container {overflow: hidden; background: #f3efe8; touch-action: none; outline-offset: -2px; -webkit-tap-highlight-color: transparent}
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon {position: absolute; left: 0; top: 0; user-select: none; -webkit-user-select: none; -webkit-user-drag: none}
.leaflet-tile-container, .leaflet-marker-icon {pointer-events: none}
.leaflet-tile {visibility: hidden}
.leaflet-tile-loaded {visibility: inherit}
.leaflet-map-pane {z-index: 1}
.leaflet-marker-pane {z-index: 2}
.leaflet-zoom-animated {transform-origin: 0 0}
.leaflet-zoom-anim .leaflet-zoom-animated {transition: transform .25s cubic-bezier(0, 0, .25, 1)}
.leaflet-grab {cursor: grab}
.leaflet-marker-draggable {pointer-events: auto; cursor: move; border-radius: 50%}
.leaflet-bottom.leaflet-right {position: absolute; right: 8px; bottom: 8px; z-index: 2}
.leaflet-bar {overflow: hidden; border-radius: 8px; box-shadow: 0 1px 4px #0004}
.leaflet-bar a {display: block; width: 44px; font: 22px/44px sans-serif; text-align: center; text-decoration: none; color: #2d5d2a; background: #fff; outline-offset: -2px}
.leaflet-bar a + a {border-top: 1px solid #ebebeb}
.leaflet-bar .leaflet-disabled {color: #c0c0c0; cursor: default}
`;

export const FILL = {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0} as const;
