import { StyleSheet, View } from "react-native";
import type { PlaceKeeperProps } from "./types";

/** Below any screen, where every list's end is far. */
const FAR = 1_000_000;

/**
 * A phone's scroller holds on to the first child that reaches below its upper edge. So this one always does, and moves as far
 * as the rows in sight: holding on to a row or to the room between rows, the list would leap when those are exchanged.
 */
export const PlaceKeeper = ({ moved }: PlaceKeeperProps) => (
  <View style={[styles.hold, { top: FAR + moved }]} />
);

const styles = StyleSheet.create({ hold: { position: "absolute" } });
