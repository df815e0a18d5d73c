import type { GoogleCircleProps, GoogleMapProps } from "src/platform/maps";

/** What maps of both providers take. */
export type MapViewProps = Omit<GoogleMapProps, "customMapStyle" | "drawn">;
export type CircleViewProps = GoogleCircleProps;
