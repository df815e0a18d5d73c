import { StyleSheet } from "react-native";
import { _, useHasInternet } from "src/core";
import { Layout, Text } from "src/kit";
import { Dimensions } from "src/theme";

export function NoResults({ noResultText }: { noResultText: string }) {
  const isOnline = useHasInternet();
  return (
    <Layout style={styles.wide}>
      <Text isNews category="h5" style={styles.text}>
        {isOnline ? noResultText : _("Oops...the internet connection appears to be offline.")}
      </Text>
    </Layout>
  );
}

const styles = StyleSheet.create({
  wide: { width: "100%", paddingHorizontal: Dimensions.primarySpacing },
  text: { textAlign: "center" },
});
