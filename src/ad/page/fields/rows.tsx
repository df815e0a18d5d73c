import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { addTestID } from "src/core";
import { ChoiceType, type FormattedExtraField } from "src/domain";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons, isIcon } from "src/theme";
import type { ChoiceEntry } from "../../types";

type Field = FormattedExtraField<string>;

export const testIDOfValue = (name: string) =>
  addTestID(`detailsRow-${name.toLowerCase().replaceAll(" ", "-")}`);

export const AdDetailsRow = ({
  name,
  formattedValue,
  style,
}: Omit<Field, "attribute"> & { style?: StyleProp<ViewStyle> }) => (
  <View accessible style={[styles.row, style]}>
    <Text style={styles.name}>{name}</Text>
    <Text category="s1" style={styles.value} {...testIDOfValue(name)}>
      {formattedValue || " - "}
    </Text>
  </View>
);

function useStripes(): (index: number) => StyleProp<ViewStyle> {
  const backgroundColor = useTheme()["background-basic-color-3"];
  return (index) => index % 2 === 0 && { backgroundColor };
}

export function DetailsTable({ fields }: { fields: readonly Field[] }) {
  const stripe = useStripes();
  return fields.map((field, index) => (
    <AdDetailsRow key={field.attribute} {...field} style={stripe(index)} />
  ));
}

export function AdMultipleEnumFieldRow({ label, slug, choiceType, index }: ChoiceEntry & { index: number }) {
  const theme = useTheme();
  const stripe = useStripes();
  if (choiceType === ChoiceType.CHOICE_HEADER) {
    return (
      <Text category="s1" role="heading" style={styles.heading}>
        {label}
      </Text>
    );
  }
  return (
    <View style={[styles.row, stripe(index)]}>
      <Icon
        name={slug && isIcon(slug) ? slug : Icons.CHECKMARK_OUTLINE}
        width={Dimensions.iconTernary}
        height={Dimensions.iconTernary}
        fill={theme["text-basic-color"]}
      />
      <Text style={styles.value}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    paddingVertical: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.secondarySpacing,
    borderRadius: Dimensions.borderRadius,
  },
  name: { flex: 2 },
  value: { flex: 3 },
  heading: { paddingTop: Dimensions.sectionSpacing, paddingBottom: Dimensions.ternarySpacing },
});
