import { StyleSheet, View } from "react-native";
import { addTestID, computeImageURL } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { Image } from "src/generic";
import { Layout, Text } from "src/kit";
import { useAdPrice } from "src/listing/hooks";
import { Dimensions, useAdjustedSize } from "src/theme";
import { AdStatusBadge } from "./status";

/** Photo, title, price, category and state. The corner at its top end is left free for the options button. */
export function AdCardHeader({ ad }: { ad: FullAd }) {
  const side = useAdjustedSize(76, { numberOfLines: 3 });
  return (
    <Layout level="2" style={styles.header}>
      <Image
        source={computeImageURL(AdUtils.getCoverPhoto(ad))}
        resizeMode="cover"
        style={[styles.photo, { width: side, height: side }]}
      />
      <View style={styles.words}>
        <Text {...addTestID("adTitle")} category="s1" numberOfLines={2} style={styles.title}>
          {ad.title}
        </Text>
        <Text {...addTestID("adPrice")} numberOfLines={1}>
          {useAdPrice(ad)}
        </Text>
        <View style={styles.row}>
          <Text
            {...addTestID("adCategory")}
            category="p2"
            appearance="hint"
            numberOfLines={2}
            style={styles.category}
          >
            {AdUtils.getLeafCategory(ad)?.name}
          </Text>
          <AdStatusBadge state={ad.virtualState} />
        </View>
      </View>
    </Layout>
  );
}

const { secondarySpacing, ternarySpacing, elementSpacing, sectionSpacing } = Dimensions;
const styles = StyleSheet.create({
  header: { flexDirection: "row", gap: secondarySpacing, padding: secondarySpacing },
  photo: { borderRadius: 7 },
  words: { flex: 1, justifyContent: "space-between" },
  title: { marginEnd: sectionSpacing },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: ternarySpacing,
    rowGap: elementSpacing,
  },
  category: { flexShrink: 1 },
});
