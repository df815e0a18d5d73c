import { memo, Suspense, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID, ENVIRONMENT, ServicesProvider, useI18n } from "src/core";
import type { Coordinates } from "src/domain";
import type { MarkerProps as ToolkitMarkerProps } from "src/platform/maps";
import { system } from "src/platform/system";
import { defaultCircleStyle, defaultRadius, REGION_SPAN } from "./constants";
import { GMSCircle, GMSMap, GMSMarker } from "./google";
import { HMSCircle, HMSMap, HMSMarker } from "./huawei";
import type { CircleViewProps, MapViewProps } from "./types";
import { useCoordinates } from "./useCoordinates";

const [ProviderMap, ProviderCircle, ProviderMarker] =
  ENVIRONMENT.servicesProvider === ServicesProvider.HMS
    ? [HMSMap, HMSCircle, HMSMarker]
    : [GMSMap, GMSCircle, GMSMarker];

export interface MapProps extends MapViewProps {
  /** The default location's point when left out. */
  centerCoordinates?: Coordinates | null;
}

/** The map of the phone's provider, dark in dark mode. */
export function LocationMap({ centerCoordinates, ...props }: MapProps) {
  const { _ } = useI18n();
  const { lat: latitude, lng: longitude } = useCoordinates(centerCoordinates);
  const region = useMemo(
    () => ({ latitude, longitude, latitudeDelta: REGION_SPAN, longitudeDelta: REGION_SPAN }),
    [latitude, longitude],
  );
  return (
    <Suspense fallback={<View style={[styles.map, props.style]} />}>
      <ProviderMap
        {...addTestID("mapView")}
        accessibilityLabel={_("Map")}
        initialRegion={region}
        region={region}
        style={styles.map}
        {...props}
      />
    </Suspense>
  );
}

export interface MarkerProps extends Omit<ToolkitMarkerProps, "coordinate"> {
  coordinates?: Coordinates | null;
}

export const Marker = memo(function Marker({ coordinates, ...props }: MarkerProps) {
  const { lat: latitude, lng: longitude } = useCoordinates(coordinates);
  return (
    <Suspense>
      <ProviderMarker {...props} coordinate={{ latitude, longitude }} />
    </Suspense>
  );
});

export interface CircleProps extends Partial<Omit<CircleViewProps, "center">> {
  coordinates?: Coordinates | null;
}

export const Circle = memo(function Circle({ coordinates, radius = defaultRadius, ...props }: CircleProps) {
  const { lat: latitude, lng: longitude } = useCoordinates(coordinates);
  return (
    <Suspense>
      <ProviderCircle center={{ latitude, longitude }} radius={radius} {...defaultCircleStyle} {...props} />
    </Suspense>
  );
});

const still: MapViewProps = {
  zoomEnabled: false,
  zoomTapEnabled: false,
  zoomControlEnabled: false,
  rotateEnabled: false,
  scrollEnabled: false,
  pitchEnabled: false,
  toolbarEnabled: false,
  ...(!system.isIOS && { liteMode: true }),
};

/** A picture of the map. */
export const MapPlaceholder = (props: MapProps) => <LocationMap {...still} {...props} />;

const styles = StyleSheet.create({ map: { flex: 1 } });
