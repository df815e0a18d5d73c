import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { AccessorySlot, LabelSlot } from "../components/Accessory";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { IconStyle, TooltipProps } from "../types";
import { Popover } from "./Popover";

const styleParts = createStyleParts<{ root: ViewStyle; text: TextStyle; icon: IconStyle }>("text", "icon");

/** A short explanation that opens at its anchor. */
export function Tooltip({
  appearance,
  children,
  accessoryLeft,
  accessoryRight,
  style,
  placement = "top",
  ...props
}: TooltipProps) {
  const { root, text, icon } = useComponentStyles("Tooltip", { appearance }, styleParts);
  return (
    <Popover {...props} role="tooltip" placement={placement} style={[root, style]}>
      <View style={styles.row}>
        <AccessorySlot of={accessoryLeft} style={icon} />
        <LabelSlot of={children} style={[styles.text, text]} />
        <AccessorySlot of={accessoryRight} style={icon} />
      </View>
    </Popover>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
});
