/*
 * Lets the seller pick who bought an ad. The ad from the route params goes both to the header,
 * which sums it up with title, price and cover photo, and to the buyer list, which records the
 * sale. The screen keeps no state of its own.
 */
import { StyleSheet, View } from "react-native";
import { _, computeImageURL } from "src/core";
import { type Ad, AdUtils } from "src/domain";
import { BackHeader, Image, Screen } from "src/generic";
import { Layout, Text } from "src/kit";
import { useAdPrice } from "src/listing/hooks";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { BuyerList } from "../sold/BuyerList";

function SoldAdSummary({ ad }: { ad: Ad }) {
  // The empty string passed here is also what the check below looks for, so an ad without a price
  // to show gets no blank line under its title.
  const price = useAdPrice(ad, "");
  return (
    <View style={styles.summary}>
      <View style={styles.words}>
        <Text category="s1" numberOfLines={2}>
          {ad.title}
        </Text>
        {price !== "" && <Text>{price}</Text>}
      </View>
      <Image source={computeImageURL(AdUtils.getCoverPhoto(ad))} resizeMode="cover" style={styles.photo} />
    </View>
  );
}

const MarkAsSoldHeader = ({ ad }: { ad: Ad }) => (
  <Layout style={styles.header}>
    <BackHeader title={_("Mark as sold")} />
    <SoldAdSummary ad={ad} />
  </Layout>
);

export default function MarkAsSoldScreen() {
  const { ad } = useRouteParams(MainRoutes.MARK_AS_SOLD);
  return (
    <Screen header={<MarkAsSoldHeader ad={ad} />}>
      <BuyerList ad={ad} />
    </Screen>
  );
}

const { primarySpacing, elementSpacing } = Dimensions;
/**
 * The z-index lifts the header over the list, which would otherwise be drawn later and could cover
 * the shadow. The words take the width that the 50-wide photo leaves, so a long title wraps and is
 * cut after two lines instead of pushing the photo out.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1, boxShadow: "0 2px 4px rgba(0, 0, 0, 0.25)" },
  summary: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    padding: primarySpacing,
    paddingTop: elementSpacing,
  },
  words: { flex: 1 },
  photo: { width: 50, height: 50, borderRadius: elementSpacing },
});
