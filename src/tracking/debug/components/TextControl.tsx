import { StyleSheet } from "react-native";
import { Text, Touchable } from "src/kit";
import { Dimensions } from "src/theme";

interface TextControlProps {
  title: string;
  onPress: () => void;
}

export function TextControl({ title, onPress }: TextControlProps) {
  return (
    <Touchable focusInside activeOpacity={0.5} style={styles.control} onPress={onPress}>
      <Text category="s2" status="primary">
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  control: { minHeight: 44, justifyContent: "center", paddingHorizontal: Dimensions.ternarySpacing },
});
