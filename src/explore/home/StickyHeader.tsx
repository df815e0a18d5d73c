import { StyleSheet, View } from "react-native";
import { Layout } from "src/kit";
import { AdsSearchBar } from "src/listing";
import { LocationBar } from "src/locations/refine";
import { OpenNotificationsButton } from "src/notifications";
import { Dimensions } from "src/theme";

export const StickyHeader = ({ level = "3" }: { level?: "1" | "2" | "3" | "4" }) => (
  <Layout level={level} style={styles.header}>
    <View style={styles.row}>
      <LocationBar style={styles.location} />
      <OpenNotificationsButton />
    </View>
    <AdsSearchBar />
  </Layout>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: Dimensions.primarySpacing, paddingBottom: Dimensions.secondarySpacing },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  location: { flex: 0.95 },
});
