import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { AdStats } from "src/ad/metrics";
import { useLatestAd } from "src/api/latestAds";
import { addTestID, computeImageURL } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { Image, OptionsButton } from "src/generic";
import { Button, Layout, Subject, Text, type Theme, Touchable, useThemedStyles } from "src/kit";
import { useAdPrice } from "src/listing/hooks";
import { useNavigateToMyAdDetails } from "src/navigation";
import { Dimensions } from "src/theme";
import { describeDates } from "../texts";
import { AdStateTags } from "./AdStateTags";
import { useButtonCTAs, useStateToOptions } from "./useCardActions";

/** The part that opens the ad lies beneath the controls, which are no children of it. */
export const MyAdsCard = memo(function MyAdsCard({ ad: listed }: { ad: FullAd }) {
  const ad = useLatestAd(listed);
  const styles = useThemedStyles(createStyles);
  const open = useNavigateToMyAdDetails();
  const buttons = useButtonCTAs(ad);
  const sheet = useStateToOptions(ad);
  const category = AdUtils.getLeafCategory(ad);
  const dates = describeDates(ad);
  return (
    <View style={styles.card} {...addTestID("adListItem")}>
      <Touchable focusInside onPress={() => open(ad)}>
        <Layout level="2" style={styles.header}>
          <Image
            source={computeImageURL(AdUtils.getCoverPhoto(ad))}
            resizeMode="cover"
            style={styles.photo}
          />
          <View style={styles.words}>
            <Text category="s1" numberOfLines={2} {...addTestID(`titleText-${ad.externalID}`)}>
              {ad.title}
            </Text>
            <Text numberOfLines={2} {...addTestID("adPrice")}>
              {useAdPrice(ad)}
            </Text>
            {category && (
              <Text category="p2" appearance="hint" numberOfLines={2} {...addTestID("adCategory")}>
                {category.name}
              </Text>
            )}
          </View>
        </Layout>
        <View style={styles.body}>
          {dates !== "" && <Text category="p2">{dates}</Text>}
          <AdStats ad={ad} />
          <AdStateTags ad={ad} />
        </View>
      </Touchable>
      <Subject value={ad.title}>
        {sheet && (
          <OptionsButton {...sheet} style={styles.options} testID={`optionsButton-${ad.externalID}`} />
        )}
        {buttons.length > 0 && (
          <View style={styles.footer}>
            {buttons.map(({ label, onPress }, index) => (
              <Button
                key={label}
                size="medium"
                appearance={index % 2 ? "filled" : "outline"}
                onPress={onPress}
                style={styles.button}
                testID={label}
              >
                {label}
              </Button>
            ))}
          </View>
        )}
      </Subject>
    </View>
  );
});

const { primarySpacing, secondarySpacing, ternarySpacing, borderRadius } = Dimensions;
const createStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      marginHorizontal: primarySpacing,
      marginBottom: primarySpacing,
      borderRadius,
      borderWidth: 1,
      borderColor: theme["border-basic-color-4"],
      overflow: "hidden",
    },
    header: { flexDirection: "row", gap: secondarySpacing, padding: secondarySpacing, paddingEnd: 44 },
    photo: { width: 76, height: 76, borderRadius: 7 },
    words: { flex: 1 },
    options: { position: "absolute", top: secondarySpacing, end: ternarySpacing },
    body: { padding: secondarySpacing, gap: ternarySpacing },
    footer: { flexDirection: "row", gap: ternarySpacing, padding: secondarySpacing, paddingTop: 0 },
    button: { flex: 1 },
  });
