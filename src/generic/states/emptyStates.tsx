import { StyleSheet, View } from "react-native";
import { _, useHasInternet } from "src/core";
import { Icon, Layout, Text } from "src/kit";
import { Dimensions, Icons } from "src/theme";

export function NoInternetView() {
  return (
    <View style={styles.filling}>
      <Icon name={Icons.NO_INTERNET_ILLUSTRATION} width={ILLUSTRATION} height={ILLUSTRATION} />
      <Text category="h5" appearance="hint" style={styles.text}>
        {_("No internet connection")}
      </Text>
      <Text category="h6" appearance="hint" style={styles.text}>
        {_("Oops...the internet connection appears to be offline.")}
      </Text>
    </View>
  );
}

/** An empty list offline is no empty list. */
function useEmptyListText(text: string): string {
  return useHasInternet() ? text : _("Oops...the internet connection appears to be offline.");
}

export function NoResults({ noResultText }: { noResultText: string }) {
  return (
    <Layout style={styles.wide}>
      <Text isNews category="h5" style={styles.text}>
        {useEmptyListText(noResultText)}
      </Text>
    </Layout>
  );
}

/** The same with a drawing, for the lists of the business tool. */
export function NoResultsWithDrawing({ message }: { message: string }) {
  return (
    <View style={styles.centred}>
      <Icon name={Icons.EMPTY_STATE_SEARCH} width={Dimensions.screenWidth - 32} height={182} />
      <Text isNews style={styles.text}>
        {useEmptyListText(message)}
      </Text>
    </View>
  );
}

const ILLUSTRATION = 4 * Dimensions.iconPrimary;

const styles = StyleSheet.create({
  filling: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.ternarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
  wide: { width: "100%", paddingHorizontal: Dimensions.primarySpacing },
  centred: { alignItems: "center" },
  text: { textAlign: "center" },
});
