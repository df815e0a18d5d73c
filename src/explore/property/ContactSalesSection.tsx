import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { useOpenContactSalesUrl } from "src/generic";
import { Button, Layout, Text } from "src/kit";
import { Dimensions } from "src/theme";

export function ContactSalesSection({ title, subtitle }: { title: string; subtitle?: string }) {
  const contactSales = useOpenContactSalesUrl();
  return (
    contactSales && (
      <Layout level="2" style={styles.box}>
        <Text category="h5" role="heading">
          {title}
        </Text>
        {subtitle && <Text appearance="hint">{subtitle}</Text>}
        <Button appearance="outline" onPress={contactSales} style={styles.button}>
          {_("Contact Us")}
        </Button>
      </Layout>
    )
  );
}

const styles = StyleSheet.create({
  box: {
    gap: Dimensions.elementSpacing,
    marginHorizontal: Dimensions.primarySpacing,
    padding: Dimensions.primarySpacing,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  button: { marginTop: Dimensions.secondarySpacing },
});
