import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

interface FilterRowProps {
  title: string;
  text?: string;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
}

/** A value under its title, which opens where the value is chosen. */
export const FilterRow = memo(function FilterRow({
  title,
  text,
  onPress,
  disabled = false,
  testID = `filterRow-${title}`,
}: FilterRowProps) {
  const theme = useTheme();
  const disabledColor = disabled && { color: theme["text-disabled-color"] };
  return (
    <Touchable
      {...addTestID(testID)}
      activeOpacity={0.5}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text category="s1" numberOfLines={1} style={[{ color: theme["text-basic-color"] }, disabledColor]}>
          {title}
        </Text>
        <Text category="p2" numberOfLines={1} style={[{ color: theme["text-hint-color"] }, disabledColor]}>
          {text}
        </Text>
      </View>
      <View style={styles.chevron}>
        {!disabled && (
          <Icon
            name={Icons.CHEVRON_RIGHT}
            width={Dimensions.iconPrimary}
            height={Dimensions.iconPrimary}
            style={{ tintColor: theme["color-basic-default"] }}
          />
        )}
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 44,
    paddingVertical: Dimensions.ternarySpacing,
  },
  texts: { flex: 9 },
  chevron: { flex: 1, alignItems: "flex-end" },
});
