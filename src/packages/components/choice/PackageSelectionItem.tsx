import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Icon, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { DiscountTag } from "../DiscountTag";
import { SquareIcon } from "../SquareIcon";
import { computeIconFromSectionType } from "./sectionHeaders";

interface PackageSelectionItemProps {
  isSelected: boolean;
  discountPercentage?: number;
  /** The group whose mark stands faintly behind the row. */
  sectionType?: string;
  onPress: () => void;
  children: ReactNode;
}

/** The frame of one entry of which the user chooses one. */
export function PackageSelectionItem({
  isSelected,
  discountPercentage,
  sectionType,
  onPress,
  children,
}: PackageSelectionItemProps) {
  const color = isSelected ? "color-packages-selected" : "border-basic-color-5";
  const borderColor = useTheme()[color];
  const mark = sectionType && computeIconFromSectionType(sectionType);
  return (
    <Touchable
      {...addTestID("packageSelectionItem")}
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.row, { borderColor }]}
    >
      {mark ? (
        <View style={styles.clip}>
          <Icon name={mark} width={178} height={160} style={styles.mark} />
        </View>
      ) : null}
      <SquareIcon name={isSelected ? Icons.RADIO_BUTTON_ON : Icons.RADIO_BUTTON_OFF} color={color} />
      <View style={styles.field}>{children}</View>
      {discountPercentage ? <DiscountTag discount={discountPercentage} style={styles.discount} /> : null}
    </Touchable>
  );
}

const { primarySpacing, secondarySpacing, primaryBorderRadius: borderRadius } = Dimensions;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: secondarySpacing,
    paddingHorizontal: secondarySpacing,
    paddingVertical: primarySpacing,
    borderWidth: 1,
    borderRadius,
  },
  field: { flex: 1 },
  clip: { ...StyleSheet.absoluteFill, overflow: "hidden", borderRadius, justifyContent: "center" },
  mark: { position: "absolute", end: -56, opacity: 0.25 },
  discount: { position: "absolute", top: -10, end: secondarySpacing },
});
