import { StyleSheet } from "react-native";
import { _, useHasInternet } from "src/core";
import { Layout, Text } from "src/kit";
import { Dimensions } from "src/theme";
import { useEmptyNews } from "./useEmptyNews";

export function NoResults({ noResultText }: { noResultText: string }) {
  const isOnline = useHasInternet();
  const text = isOnline ? noResultText : _("Oops...the internet connection appears to be offline.");
  useEmptyNews(text);
  return (
    <Layout style={styles.wide}>
      <Text category="h5" style={styles.text}>
        {text}
      </Text>
    </Layout>
  );
}

const styles = StyleSheet.create({
  wide: { width: "100%", paddingHorizontal: Dimensions.primarySpacing },
  text: { textAlign: "center" },
});
