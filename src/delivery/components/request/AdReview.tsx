import { StyleSheet, View } from "react-native";
import { computeImageURL } from "src/core";
import { type Ad, AdUtils } from "src/domain";
import { Image } from "src/generic";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";

/** What is being ordered. */
export const AdReview = ({ ad }: { ad: Ad }) => (
  <View style={styles.row}>
    <Image source={computeImageURL(AdUtils.getCoverPhoto(ad))} style={styles.photo} />
    <Text category="s1" style={styles.title}>
      {ad.title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  photo: { width: 140, height: 90, borderRadius: Dimensions.primaryBorderRadius, overflow: "hidden" },
  title: { flex: 1 },
});
