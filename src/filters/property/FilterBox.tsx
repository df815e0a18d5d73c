import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, type IconName } from "src/theme";

interface FilterBoxProps {
  label: string;
  displayValue: string;
  onPress: () => void;
  /** Icons before and after the text. */
  accessoryLeft?: IconName;
  accessoryRight?: IconName;
  testID: string;
}

/** A labelled box that looks like an input and opens where its value is chosen. */
export function FilterBox({
  label,
  displayValue,
  onPress,
  accessoryLeft,
  accessoryRight,
  testID,
}: FilterBoxProps) {
  const theme = useTheme();
  const drawIcon = (name?: IconName) =>
    name && <Icon name={name} style={[styles.icon, { tintColor: theme["text-hint-color"] }]} />;
  return (
    <View style={styles.field}>
      <Text category="s2">{label}</Text>
      <Touchable
        {...addTestID(`filter-${testID}`)}
        accessibilityLabel={`${label}: ${displayValue}`}
        activeOpacity={0.5}
        onPress={() => onPress()}
        style={[styles.box, { borderColor: theme["border-basic-color-5"] }]}
      >
        {drawIcon(accessoryLeft)}
        <Text category="p1" numberOfLines={1} style={styles.value}>
          {displayValue}
        </Text>
        {drawIcon(accessoryRight)}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Dimensions.elementSpacing },
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    minHeight: 48,
    paddingHorizontal: Dimensions.secondarySpacing,
    borderWidth: 1,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  value: { flex: 1 },
  icon: { width: Dimensions.iconSecondary, height: Dimensions.iconSecondary },
});
