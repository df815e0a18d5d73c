import type { ReactElement } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Text, Touchable } from "src/kit";
import { Dimensions } from "src/theme";

interface AccountsListRowProps {
  text?: string;
  description?: string;
  accessoryLeft: ReactElement;
  /** Stands beside what the press is for, so it may be pressed on its own. */
  accessoryRight?: ReactElement;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onPress: () => void;
}

/** Nothing without a text. */
export function AccountsListRow({
  text,
  description,
  accessoryLeft,
  accessoryRight,
  style,
  testID,
  onPress,
}: AccountsListRowProps) {
  return text ? (
    <View style={[styles.row, style]}>
      <Touchable focusInside testID={testID} onPress={onPress} style={styles.account}>
        {({ pressed }) => (
          <>
            {accessoryLeft}
            <View collapsable={false} style={[styles.texts, pressed && styles.pressed]}>
              <Text category="s1" numberOfLines={2}>
                {text}
              </Text>
              {description ? (
                <Text category="p1" appearance="hint" numberOfLines={2}>
                  {description}
                </Text>
              ) : null}
            </View>
          </>
        )}
      </Touchable>
      {accessoryRight}
    </View>
  ) : null;
}

const { secondarySpacing } = Dimensions;
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  account: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: secondarySpacing,
    padding: secondarySpacing,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.5 },
});
