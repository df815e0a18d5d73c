import { Pressable, StyleSheet } from "react-native";
import type { MapCoordinate, MapPoint } from "../types.ts";
import { usePosition } from "./context.ts";
import { metresToPoints } from "./mercator.ts";

interface TileCircleProps {
  center: MapCoordinate;
  radius: number;
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
  onPress?: (place: { coordinate: MapCoordinate; position: MapPoint }) => void;
}

export function TileCircle({
  center,
  radius,
  fillColor,
  strokeColor = "black",
  strokeWidth = 1,
  onPress,
}: TileCircleProps) {
  const place = usePosition(center);
  if (!place) {
    return null;
  }
  const { position, zoom } = place;
  const reach = metresToPoints(radius, center.latitude, zoom);
  return (
    <Pressable
      testID="mapCircle"
      disabled={!onPress}
      onPress={() => onPress?.({ coordinate: center, position })}
      style={[
        styles.circle,
        !onPress && styles.untouched,
        {
          width: 2 * reach,
          height: 2 * reach,
          borderRadius: reach,
          borderWidth: strokeWidth,
          borderColor: strokeColor,
          backgroundColor: fillColor,
          transform: [{ translateX: position.x - reach }, { translateY: position.y - reach }],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  circle: { position: "absolute", top: 0, left: 0 },
  untouched: { pointerEvents: "none" },
});
