import LottieView, { type AnimationObject } from "lottie-react-native";
import { StyleSheet } from "react-native";
import type { VectorAnimationProps } from "./types.ts";

export type * from "./types.ts";

export function VectorAnimation({ source, style }: VectorAnimationProps) {
  return (
    <LottieView
      source={source as AnimationObject}
      autoPlay
      loop
      resizeMode="contain"
      style={StyleSheet.flatten(style) ?? {}}
    />
  );
}
