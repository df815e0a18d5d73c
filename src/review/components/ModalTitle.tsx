import { StyleSheet } from "react-native";
import { addTestID } from "src/core";
import { Text } from "src/kit";

export const ModalTitle = ({ text, testID }: { text: string; testID?: string }) => (
  <Text category="h5" role="heading" style={styles.title} {...(testID ? addTestID(testID) : undefined)}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ title: { alignSelf: "center", maxWidth: 250, textAlign: "center" } });
