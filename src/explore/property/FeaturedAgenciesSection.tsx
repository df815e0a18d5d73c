import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID, computeImageURL } from "src/core";
import type { FeaturedBusiness } from "src/domain";
import { Image } from "src/generic";
import { Text, Touchable, useTheme } from "src/kit";
import { useNavigateToAgencyProfile } from "src/navigation";
import { useShuffleFeaturedBusiness } from "src/protool/featuredBusiness";
import { AssetImage, Dimensions } from "src/theme";
import { CardRow } from "../home/CardRow";
import { SectionHeader } from "./SectionHeader";

const LOGO_WIDTH = 246;
const CARD_WIDTH = LOGO_WIDTH + 2 * Dimensions.primarySpacing;

function FeaturedAgencyListItem({ agency: { externalID, logo, name } }: { agency: FeaturedBusiness }) {
  const openProfile = useNavigateToAgencyProfile();
  const borderColor = useTheme()["border-basic-color-4"];
  return (
    <Touchable
      focusInside
      activeOpacity={1}
      onPress={() => openProfile(externalID)}
      style={[styles.card, { borderColor }]}
      {...addTestID("featuredAgency")}
    >
      <Image
        source={computeImageURL(logo) || AssetImage.AGENCY_AVATAR}
        resizeMode="contain"
        style={styles.logo}
      />
      <Text category="h5" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
}

const FeaturedAgenciesList = ({ agencies }: { agencies: readonly FeaturedBusiness[] }) => (
  <CardRow
    shouldScrollToStart
    items={agencies}
    cardWidth={CARD_WIDTH}
    keyOf={({ id }) => String(id)}
    renderCard={(agency) => <FeaturedAgencyListItem agency={agency} />}
  />
);

/** Each drawing shuffles the agencies, so it is drawn again only for another list. */
export const FeaturedAgenciesSection = memo(function FeaturedAgenciesSection(texts: {
  title: string;
  subtitle?: string;
}) {
  const agencies = useShuffleFeaturedBusiness();
  return agencies.length === 0 ? null : (
    <View>
      <SectionHeader {...texts} />
      <FeaturedAgenciesList agencies={agencies} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: "center",
    gap: Dimensions.secondarySpacing,
    paddingVertical: Dimensions.primarySpacing,
    borderWidth: 1,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  logo: { width: LOGO_WIDTH, height: 82, borderRadius: Dimensions.secondaryBorderRadius },
  name: { marginVertical: "auto", maxWidth: LOGO_WIDTH - Dimensions.elementSpacing, textAlign: "center" },
});
