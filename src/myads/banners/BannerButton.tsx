import { StyleSheet } from "react-native";
import { Button } from "src/kit";

interface Props {
  text: string;
  onPress(): void;
  appearance?: "filled" | "tertiary";
}

export const BannerButton = ({ text, onPress, appearance = "filled" }: Props) => (
  <Button
    size="medium"
    appearance={appearance}
    onPress={onPress}
    style={styles.button}
    testID="adDetailsBannerButton"
  >
    {text}
  </Button>
);

const styles = StyleSheet.create({ button: { alignSelf: "flex-start" } });
