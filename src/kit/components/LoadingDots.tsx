import { useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { usesNativeDriver } from "../primitives/platform";

const ROUND = 1170;
/** The parts of a round in which each dot appears. */
const TURNS = [
  [0, 0.19],
  [0.14, 0.38],
  [0.29, 0.57],
];

/** Three white dots that appear in turn. They need no animation player, for which the start would have to wait. */
export function LoadingDots({ size }: { size: number }) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const rounds = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: ROUND,
        easing: Easing.linear,
        useNativeDriver: usesNativeDriver,
      }),
    );
    rounds.start();
    return () => rounds.stop();
  }, [progress]);

  const dot = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.row, { gap: size }]} aria-hidden>
      {TURNS.map((inputRange, index) => (
        <Animated.View
          key={index}
          style={[
            styles.dot,
            dot,
            { opacity: progress.interpolate({ inputRange, outputRange: [0, 1], extrapolate: "clamp" }) },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row" }, dot: { backgroundColor: "white" } });
