import { type DimensionValue, type StyleProp, View, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { _, addTestID } from "src/core";
import { useTheme } from "src/kit";
import { usePulse } from "./usePulse";

/** A circle is a square whose radius is half its side. */
export type PlaceholderShape = readonly [
  start: DimensionValue,
  top: number,
  width: DimensionValue,
  height: number,
  radius?: number,
];

interface ContentPlaceholderProps {
  shapes: readonly PlaceholderShape[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const PULSE = 900;

/** Pulsing shapes that stand where content is being loaded. It is as high as its shapes reach. */
export function ContentPlaceholder({
  shapes,
  style,
  testID = "contentPlaceholder",
}: ContentPlaceholderProps) {
  const backgroundColor = useTheme()["background-basic-color-4"];
  const pulse = usePulse(PULSE);
  const reach = Math.max(...shapes.map(([, top, , height]) => top + height));
  return (
    <View {...addTestID(testID)} role="progressbar" aria-busy aria-label={_("Loading ...")} style={style}>
      <Animated.View style={[{ height: reach, overflow: "hidden" }, pulse]}>
        {shapes.map(([start, top, width, height, borderRadius = 4]) => (
          <View
            key={`${start}-${top}`}
            style={{ position: "absolute", start, top, width, height, borderRadius, backgroundColor }}
          />
        ))}
      </Animated.View>
    </View>
  );
}
