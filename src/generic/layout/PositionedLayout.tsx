import { type ReactNode, useMemo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Dimensions } from "src/theme";

interface PositionedLayoutProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  topLeftComponent?: () => ReactNode;
  topRightComponent?: () => ReactNode;
  bottomLeftComponent?: () => ReactNode;
  bottomRightComponent?: () => ReactNode;
  centerComponent?: () => ReactNode;
  /** Distances of the corners from the edges. "left" is where reading begins. */
  margins?: Partial<Record<"top" | "right" | "bottom" | "left", number>>;
}

const gap = Dimensions.ternarySpacing;

/** Pins elements to the corners and the centre, above the content. */
export function PositionedLayout({ children, style, margins, ...slots }: PositionedLayoutProps) {
  const placements = useMemo(() => {
    const { top = gap, right = gap, bottom = gap, left = gap } = margins ?? {};
    return [
      ["topLeftComponent", { top, start: left }],
      ["topRightComponent", { top, end: right }],
      ["bottomLeftComponent", { bottom, start: left }],
      ["bottomRightComponent", { bottom, end: right }],
      ["centerComponent", { top: "50%", start: "50%" }],
    ] as const;
  }, [margins]);
  return (
    <View style={style}>
      {placements.map(([slot, placement]) => {
        const render = slots[slot];
        return (
          render && (
            <View key={slot} style={[styles.slot, placement]}>
              {render()}
            </View>
          )
        );
      })}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ slot: { position: "absolute", zIndex: 1 } });
