import { Platform } from "react-native";
import MapView, { Circle, Marker, PROVIDER_GOOGLE } from "react-native-maps";
import { hasMapsKey } from "../release/projectKeys";
import { tileKit } from "./tileMap/googleLike.tsx";
import type { GoogleMapKit, GoogleMapProps, MapCamera, MapPressEvent } from "./types.ts";

type Press = MapPressEvent["nativeEvent"];

const reportPress =
  (action: Press["action"], report: ((event: MapPressEvent) => void) | undefined) =>
  ({ nativeEvent }: { nativeEvent: Pick<Press, "coordinate"> & Partial<Pick<Press, "position">> }) => {
    const { coordinate, position = { x: 0, y: 0 } } = nativeEvent;
    report?.({ nativeEvent: { action, coordinate, position } });
  };

type Position = Pick<GoogleMapProps, "camera" | "region" | "initialRegion" | "liteMode">;

const straight = (camera: MapCamera) => ({ heading: 0, pitch: 0, ...camera });

/** Google's map on Android ends the app when it has to fit a region before it has a size. A camera needs no size. */
function toAndroidView({ camera, region, initialRegion, liteMode }: Position) {
  const center = region ?? initialRegion;
  const wanted = camera ?? (center && { center, zoom: liteMode ? 15 : 16 });
  const shown = wanted && straight(wanted);
  // Without a size, a map drops `camera` and keeps what it began with.
  return { region: undefined, initialRegion: undefined, initialCamera: shown, camera: shown };
}

const toView = (props: Position) =>
  Platform.OS === "android" ? toAndroidView(props) : { camera: props.camera && straight(props.camera) };

const googleKit: GoogleMapKit = {
  // Without a style, an open map would keep the one that it had.
  MapView: ({ drawn: _, customMapStyle = [], mapPadding, onPress, onLongPress, ...props }) => (
    <MapView
      {...props}
      {...toView(props)}
      customMapStyle={customMapStyle}
      provider={PROVIDER_GOOGLE}
      mapPadding={mapPadding && { top: 0, right: 0, bottom: 0, left: 0, ...mapPadding }}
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
