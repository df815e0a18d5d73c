import MapView, { Circle, Marker, PROVIDER_GOOGLE } from "react-native-maps";
import { hasMapsKey } from "../release/projectKeys";
import { tileKit } from "./tileMap/googleLike.tsx";
import type { GoogleMapKit, MapPressEvent } from "./types.ts";

type Press = MapPressEvent["nativeEvent"];

const reportPress =
  (action: Press["action"], report: ((event: MapPressEvent) => void) | undefined) =>
  ({ nativeEvent }: { nativeEvent: Pick<Press, "coordinate"> & Partial<Pick<Press, "position">> }) => {
    const { coordinate, position = { x: 0, y: 0 } } = nativeEvent;
    report?.({ nativeEvent: { action, coordinate, position } });
  };

const googleKit: GoogleMapKit = {
  // Without a style, an open map would keep the one that it had.
  MapView: ({ drawn: _, customMapStyle = [], camera, mapPadding, onPress, onLongPress, ...props }) => (
    <MapView
      {...props}
      customMapStyle={customMapStyle}
      provider={PROVIDER_GOOGLE}
      mapPadding={mapPadding && { top: 0, right: 0, bottom: 0, left: 0, ...mapPadding }}
      camera={camera && { heading: 0, pitch: 0, ...camera }}
      onPress={reportPress("press", onPress)}
      // Google's map tells a tap on a shop, school or house number apart.
      onPoiClick={reportPress("press", onPress)}
      onLongPress={reportPress("long-press", onLongPress)}
    />
  ),
  Marker: ({ onPress, ...props }) => <Marker {...props} onPress={onPress && (() => onPress())} />,
  Circle: ({ onPress: _, ...props }) => <Circle {...props} />,
};

/** Google's map ends the app when it has no key. */
export const kit = hasMapsKey ? googleKit : tileKit;
