import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { Layout, Spinner, Text, useAnnouncement } from "src/kit";
import { Dimensions } from "src/theme";

export function Loading() {
  return (
    <View style={styles.spinner}>
      <Spinner />
    </View>
  );
}

interface LoadingWithTextProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Fills the free space while something is on its way. */
export function LoadingWithText({ text, style, textStyle }: LoadingWithTextProps) {
  useAnnouncement(text);
  return (
    <Layout style={[styles.filling, style]}>
      <Spinner size="medium" status="info" />
      {text ? (
        <Text category="h5" style={[styles.text, textStyle]}>
          {text}
        </Text>
      ) : null}
    </Layout>
  );
}

const styles = StyleSheet.create({
  spinner: { alignItems: "center" },
  filling: { flex: 1, alignItems: "center", justifyContent: "center", gap: Dimensions.ternarySpacing },
  text: { textAlign: "center" },
});
