import type { ColorValue, ViewProps } from "react-native";
import { StyleSheet, View } from "react-native";
import { Radio, type RadioProps } from "src/kit";
import { layoutDirection } from "src/platform/layoutDirection";
import { Dimensions } from "src/theme";
import { backgroundImage } from "./backgroundImage";

const [START, END] = layoutDirection.isRTL ? ["right", "left"] : ["left", "right"];
/** Sideways gradients follow the direction of reading. */
const directions = {
  down: "to bottom",
  forward: `to ${END}`,
  diagonal: `to bottom ${END}`,
  diagonalUp: `to top ${END}`,
  diagonalBack: `to bottom ${START}`,
} as const;

interface LinearGradientProps extends ViewProps {
  colors: readonly ColorValue[];
  /** Where each colour stands, from 0 to 1; without them the colours spread evenly. */
  locations?: readonly number[];
  direction?: keyof typeof directions;
}

const describe = (colors: readonly ColorValue[], locations: readonly number[] | undefined): string =>
  colors
    .map((color, index) => {
      const location = locations?.[index];
      return location === undefined ? String(color) : `${String(color)} ${100 * location}%`;
    })
    .join(", ");

export function LinearGradient({
  colors,
  locations,
  direction = "down",
  style,
  ...props
}: LinearGradientProps) {
  const image = `linear-gradient(${directions[direction]}, ${describe(colors, locations)})`;
  return <View {...props} style={[backgroundImage(image), style]} />;
}

interface LinearGradientRadioProps extends RadioProps {
  colors: readonly ColorValue[];
}

export function LinearGradientRadio({ colors, style, ...radio }: LinearGradientRadioProps) {
  return (
    <LinearGradient colors={colors} style={[styles.radio, style]}>
      <Radio {...radio} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  radio: { padding: Dimensions.secondarySpacing, borderRadius: Dimensions.primaryBorderRadius },
});
