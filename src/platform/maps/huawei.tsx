import { TileCircle } from "./tileMap/TileCircle.tsx";
import { TileMap } from "./tileMap/TileMap.tsx";
import { TileMarker } from "./tileMap/TileMarker.tsx";
import type { HuaweiMapKit } from "./types.ts";

const toCSS = ([alpha, red, green, blue]: number[]) =>
  `rgba(${red}, ${green}, ${blue}, ${(alpha ?? 255) / 255})`;

/** Phones without Google's services have no map of their own in the app: it draws the same tiles as the browser. */
export const kit: HuaweiMapKit = {
  MapView: ({ camera: { target, zoom }, mapStyle, mapType, onClick, onLongClick, drawn, ...props }) => (
    <TileMap
      {...props}
      {...drawn}
      view={{ center: target, zoom }}
      isDark={Boolean(mapStyle)}
      isBlank={mapType === 0}
      canZoom={props.zoomGesturesEnabled}
      canZoomByTap={props.zoomGesturesEnabled}
      canScroll={props.scrollGesturesEnabled}
      hasZoomButtons={props.zoomControlsEnabled}
      hasLocationButton={props.myLocationButtonEnabled}
      padding={props.mapPadding}
      onPress={({ coordinate, position }) => onClick?.({ nativeEvent: { coordinate, point: position } })}
      onLongPress={({ coordinate, position }) =>
        onLongClick?.({ nativeEvent: { coordinate, point: position } })
      }
    />
  ),
  Marker: TileMarker,
  Circle: ({ fillColor, strokeColor, onClick, ...props }) => (
    <TileCircle
      {...props}
      fillColor={fillColor && toCSS(fillColor)}
      strokeColor={strokeColor && toCSS(strokeColor)}
      onPress={onClick && (() => onClick({ nativeEvent: {} }))}
    />
  ),
};
