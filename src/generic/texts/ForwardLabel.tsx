import { StyleSheet, View } from "react-native";
import { addTestID } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

interface ForwardLabelProps {
  text: string;
  /** Of the text. */
  testID?: string;
}

/** Says what a press on it, or on what it stands in, opens. */
export function ForwardLabel({ text, testID }: ForwardLabelProps) {
  const size = Dimensions.iconSecondary;
  return (
    <View style={styles.label}>
      <Text category="s2" status="primary" {...(testID && addTestID(testID))}>
        {text}
      </Text>
      <Icon name={Icons.ARROW_RIGHT} width={size} height={size} fill={useTheme().red_06} />
    </View>
  );
}

const styles = StyleSheet.create({ label: { flexDirection: "row", alignItems: "center" } });
