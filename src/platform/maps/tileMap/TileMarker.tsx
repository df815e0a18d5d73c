import { Pressable, StyleSheet, View } from "react-native";
import type { MarkerProps } from "../types.ts";
import { usePosition } from "./context.ts";

const WIDTH = 28;
/** From the middle of the head to the tip of the pin. */
const STEM = WIDTH * Math.SQRT1_2;

/** A pin whose tip stands on the place. */
export function TileMarker({ coordinate, title, onPress }: MarkerProps) {
  const place = usePosition(coordinate);
  if (!place) {
    return null;
  }
  const { x, y } = place.position;
  const corner = [{ translateX: x - WIDTH / 2 }, { translateY: y - STEM - WIDTH / 2 }];
  return (
    <Pressable
      accessibilityLabel={title}
      disabled={!onPress}
      onPress={onPress}
      testID="mapMarker"
      style={[styles.marker, !onPress && styles.untouched, { transform: corner }]}
    >
      <View style={styles.pin}>
        <View style={styles.hole} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  marker: { position: "absolute", top: 0, left: 0, width: WIDTH, height: WIDTH },
  untouched: { pointerEvents: "none" },
  pin: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#e23b32",
    borderRadius: WIDTH / 2,
    borderBottomRightRadius: 2,
    borderWidth: 1,
    borderColor: "#ffffffcc",
    transform: [{ rotate: "45deg" }],
    boxShadow: "2px 2px 4px #00000059",
  },
  hole: { width: 10, height: 10, borderRadius: 5, backgroundColor: "#7c130d" },
});
