import { StyleSheet } from "react-native";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";

/** What is wrong with the field above, as under a text input; nothing when there is no text. */
export function ErrorCaption({ text, isNews = true }: { text?: string | null; isNews?: boolean }) {
  return text ? (
    <Text category="c1" status="danger" isNews={isNews} style={styles.caption}>
      {text}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({ caption: { marginTop: Dimensions.elementSpacing } });
