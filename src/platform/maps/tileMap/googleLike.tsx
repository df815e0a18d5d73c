import type { GoogleMapKit, MapPressEvent } from "../types.ts";
import { TileCircle } from "./TileCircle.tsx";
import { TileMap } from "./TileMap.tsx";
import { TileMarker } from "./TileMarker.tsx";

const reportPress =
  (action: MapPressEvent["nativeEvent"]["action"], report: ((event: MapPressEvent) => void) | undefined) =>
  (place: Omit<MapPressEvent["nativeEvent"], "action">) =>
    report?.({ nativeEvent: { action, ...place } });

/** Draws tiles behind the interface of Google's map. */
export const tileKit: GoogleMapKit = {
  MapView: ({
    region,
    initialRegion,
    camera,
    customMapStyle,
    onPress,
    onLongPress,
    mapType,
    drawn,
    ...props
  }) => (
    <TileMap
      {...props}
      {...drawn}
      view={camera ?? region}
      initialView={initialRegion}
      isDark={Boolean(customMapStyle)}
      isBlank={mapType === "none"}
      canZoom={props.zoomEnabled}
      canZoomByTap={props.zoomTapEnabled}
      canScroll={props.scrollEnabled}
      hasZoomButtons={props.zoomControlEnabled}
      padding={props.mapPadding}
      onPress={reportPress("press", onPress)}
      onLongPress={reportPress("long-press", onLongPress)}
    />
  ),
  Marker: TileMarker,
  Circle: ({ onPress, ...props }) => (
    <TileCircle
      {...props}
      onPress={onPress && ((place) => onPress({ nativeEvent: { action: "press", ...place } }))}
    />
  ),
};
