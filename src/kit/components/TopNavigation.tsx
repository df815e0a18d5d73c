import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { Touchable } from "../primitives/Touchable";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { IconStyle, TopNavigationActionProps, TopNavigationProps } from "../types";
import { AccessorySlot, LabelSlot } from "./Accessory";

interface BarStyles {
  root: ViewStyle;
  title: TextStyle;
  subtitle: TextStyle;
}
const barParts = createStyleParts<BarStyles>("title", "subtitle");
const actionParts = createStyleParts<{ root: ViewStyle; icon: IconStyle }>("icon");

/** The bar at the top of a screen. A centred title stays in the middle whatever stands beside it. */
export function TopNavigation({
  title,
  subtitle,
  alignment = "start",
  appearance,
  accessoryLeft,
  accessoryRight,
  style,
  ...props
}: TopNavigationProps) {
  const parts = useComponentStyles("TopNavigation", { appearance }, barParts);
  const isCentred = alignment === "center";
  const textStyle = isCentred && styles.centredText;
  const hasAccessory = Boolean(accessoryLeft || accessoryRight);
  const sideStyle = [
    styles.side,
    isCentred && styles.centredSide,
    isCentred && hasAccessory && styles.holdsAction,
  ];
  return (
    <View {...props} style={[styles.bar, parts.root, style]}>
      <View style={sideStyle}>
        <AccessorySlot of={accessoryLeft} />
      </View>
      <View style={isCentred ? styles.centredTitle : styles.title}>
        <LabelSlot of={title} role="heading" style={[parts.title, textStyle]} numberOfLines={2} />
        <LabelSlot of={subtitle} style={[parts.subtitle, textStyle]} numberOfLines={1} />
      </View>
      <View style={[sideStyle, styles.endSide]}>
        <AccessorySlot of={accessoryRight} />
      </View>
    </View>
  );
}

export function TopNavigationAction({ icon, style, ...props }: TopNavigationActionProps) {
  const parts = useComponentStyles("TopNavigationAction", {}, actionParts);
  return (
    <Touchable hitSlop={10} activeOpacity={0.5} {...props} style={[parts.root, style]}>
      <AccessorySlot of={icon} style={parts.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center" },
  side: { flexDirection: "row", alignItems: "center" },
  centredSide: { flex: 1 },
  // However long the title is.
  holdsAction: { minWidth: 40 },
  endSide: { justifyContent: "flex-end" },
  title: { flex: 1 },
  centredTitle: { flexShrink: 1, alignItems: "center" },
  centredText: { textAlign: "center" },
});
