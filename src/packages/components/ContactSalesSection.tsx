import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { _ } from "src/core";
import { useOpenContactSalesUrl } from "src/generic";
import { Button, Layout, Text } from "src/kit";
import { Dimensions } from "src/theme";

export function ContactSalesSection({ style }: { style?: StyleProp<ViewStyle> }) {
  const openContactSales = useOpenContactSalesUrl();
  if (!openContactSales) {
    return null;
  }
  return (
    <Layout level="2" style={[styles.card, style]}>
      <Text category="s1" style={styles.title}>
        {_("Customized Packages")}
      </Text>
      <Text category="p2">{_("Can't find the right package above?")}</Text>
      <Text category="p2">{_("Contact us for more customized packages")}</Text>
      <Button appearance="outline" style={styles.button} onPress={openContactSales}>
        {_("Contact sales team")}
      </Button>
    </Layout>
  );
}

const { primarySpacing, ternarySpacing, tertiaryBorderRadius } = Dimensions;

const styles = StyleSheet.create({
  card: { padding: primarySpacing, marginHorizontal: primarySpacing, borderRadius: tertiaryBorderRadius },
  title: { marginBottom: ternarySpacing },
  button: { marginTop: ternarySpacing, alignSelf: "flex-start" },
});
