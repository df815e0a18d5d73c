import { TileCircle } from "./tileMap/TileCircle.tsx";
import { TileMap } from "./tileMap/TileMap.tsx";
import { TileMarker } from "./tileMap/TileMarker.tsx";
import type { GoogleMapKit, MapPressEvent } from "./types.ts";

const reportPress =
  (action: MapPressEvent["nativeEvent"]["action"], report: ((event: MapPressEvent) => void) | undefined) =>
  (place: Omit<MapPressEvent["nativeEvent"], "action">) =>
    report?.({ nativeEvent: { action, ...place } });

export const kit: GoogleMapKit = {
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
