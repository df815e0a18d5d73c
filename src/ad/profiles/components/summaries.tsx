import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { UserAvatar, useUserAvatar } from "src/account/avatar";
import { useBrandName } from "src/api/settings";
import { _, addTestID, BRANDING, ErrorTracker, useLanguage } from "src/core";
import { FeaturedBusinessType } from "src/domain";
import { Image, renderButtonIcon } from "src/generic";
import { Button, Text, Touchable } from "src/kit";
import { links } from "src/platform/links";
import { AssetImage, commonStyles, Dimensions, Icons } from "src/theme";
import { VerifiedSellerBadge } from "src/verification/badge";
import type { AgencyProfile, SellerProfile } from "../../types";
import { useClearProfileFilters } from "../hooks";
import { FiltersSection } from "./FiltersSection";

export interface AdCounts {
  /** All published ads; null until they are counted. */
  totalAds: number | null;
  /** The published ads that pass the filters. */
  adsCount: number;
}

interface SummaryProps extends AdCounts {
  profile: SellerProfile | AgencyProfile;
  picture: ReactNode;
  verifiedText: string;
  shareText: string;
  /** The part of the site's address before the profile's identifier. */
  sitePage: "profile" | "companies";
  isRealEstate?: boolean;
  testID: string;
}

function ShareProfileButton({ profile: { name, externalID }, shareText, sitePage }: SummaryProps) {
  const title = _("Check out {name}'s profile on {brandName}", { name, brandName: useBrandName() });
  const url = `${BRANDING.canonicalUrl}/${useLanguage()}/${sitePage}/${externalID}`;
  const share = () => links.share({ title, url }).catch((error) => ErrorTracker.captureException(error));
  return (
    <Button
      {...addTestID("shareProfileButton")}
      appearance="outline"
      size="medium"
      accessoryLeft={renderButtonIcon(Icons.SHARE_OUTLINE)}
      onPress={share}
    >
      {shareText}
    </Button>
  );
}

/** Shows all ads again. Keeps its line free until they are counted. */
function PublishedAds({ totalAds }: Pick<AdCounts, "totalAds">) {
  const clearFilters = useClearProfileFilters();
  return totalAds === null ? (
    <Text category="p2"> </Text>
  ) : (
    <Touchable
      {...addTestID("publishedAds")}
      hitSlop={Dimensions.secondarySpacing}
      onPress={() => clearFilters()}
    >
      <Text category="p2" style={commonStyles.textUnderlined}>
        {_("{totalAds} published ads", { totalAds })}
      </Text>
    </Touchable>
  );
}

function Summary(summary: SummaryProps) {
  const { profile, picture, verifiedText, totalAds, adsCount, isRealEstate = false, testID } = summary;
  return (
    <View style={styles.summary}>
      <View style={styles.row}>
        {picture}
        <View {...addTestID(testID)} style={styles.facts}>
          <Text category="h5" role="heading" numberOfLines={2}>
            {profile.name}
          </Text>
          {profile.isVerified && <VerifiedSellerBadge text={verifiedText} />}
          <PublishedAds totalAds={totalAds} />
        </View>
      </View>
      <ShareProfileButton {...summary} />
      {profile.description ? <Text>{profile.description}</Text> : null}
      <FiltersSection adsCount={adsCount} isRealEstate={isRealEstate} />
    </View>
  );
}

export const ProfileSummary = ({ profile, ...counts }: AdCounts & { profile: SellerProfile }) => (
  <Summary
    {...counts}
    profile={profile}
    picture={<UserAvatar avatar={useUserAvatar(profile)} style={styles.avatar} />}
    verifiedText={_("Verified User")}
    shareText={_("Share profile")}
    sitePage="profile"
    testID="sellerProfileName"
  />
);

export const AgencyProfileSummary = ({ profile, ...counts }: AdCounts & { profile: AgencyProfile }) => (
  <Summary
    {...counts}
    profile={profile}
    picture={
      <Image
        source={profile.logo?.url || AssetImage.AGENCY_AVATAR}
        resizeMode="contain"
        style={styles.logo}
      />
    }
    verifiedText={_("Verified Business")}
    shareText={_("Share agency profile")}
    sitePage="companies"
    isRealEstate={profile.type === FeaturedBusinessType.REAL_ESTATE}
    testID="agencyProfile"
  />
);

const styles = StyleSheet.create({
  summary: { gap: Dimensions.primarySpacing, padding: Dimensions.secondarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.primarySpacing },
  facts: { flex: 1, alignItems: "flex-start", gap: Dimensions.elementSpacing },
  avatar: { width: 64, height: 64 },
  logo: { width: 135, height: 45, borderRadius: Dimensions.primaryBorderRadius },
});
