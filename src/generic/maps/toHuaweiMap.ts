import type { HuaweiMapProps, HuaweiPressEvent, MapPressEvent } from "src/platform/maps";
import type { MapViewProps } from "./types";

const ZOOM = 16;
const NOWHERE = { latitude: 0, longitude: 0 };

function toMapType(mapType: MapViewProps["mapType"]): HuaweiMapProps["mapType"] {
  return mapType === "none" ? 0 : mapType === "terrain" ? 3 : 1;
}

function toCamera({ camera, region, initialRegion }: MapViewProps): HuaweiMapProps["camera"] {
  if (camera) {
    return { target: camera.center, zoom: camera.zoom, bearing: camera.heading, tilt: camera.pitch };
  }
  const shown = region ?? initialRegion;
  return shown
    ? { target: { latitude: shown.latitude, longitude: shown.longitude }, zoom: ZOOM }
    : { target: NOWHERE };
}

const toPress =
  (action: MapPressEvent["nativeEvent"]["action"], report: MapViewProps["onPress"]) =>
  (event: HuaweiPressEvent) =>
    report?.({
      ...event,
      nativeEvent: { ...event.nativeEvent, action, position: event.nativeEvent.point },
    });

/** The properties of Huawei's map that do what the given ones do on Google's. */
export function toHuaweiMap(props: MapViewProps): Omit<HuaweiMapProps, "drawn" | "mapStyle"> {
  const { mapPadding, children, style, testID, accessible, accessibilityLabel, liteMode } = props;
  return {
    children,
    style,
    testID,
    accessible,
    accessibilityLabel,
    liteMode,
    camera: toCamera(props),
    mapType: toMapType(props.mapType),
    mapPadding: { top: 0, right: 0, bottom: 0, left: 0, ...mapPadding },
    rotateGesturesEnabled: props.rotateEnabled,
    scrollGesturesEnabled: props.scrollEnabled,
    tiltGesturesEnabled: props.pitchEnabled,
    zoomControlsEnabled: props.zoomControlEnabled,
    zoomGesturesEnabled: props.zoomEnabled,
    myLocationButtonEnabled: props.toolbarEnabled,
    onClick: toPress("press", props.onPress),
    onLongClick: toPress("long-press", props.onLongPress),
  };
}
