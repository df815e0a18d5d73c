import { useIsFocused } from "@react-navigation/native";
import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { UserAvatar, useUserAvatar } from "src/account/avatar";
import { useIsResourceInErrorState } from "src/api";
import { _, addTestID, formatTimestamp, Resource, useAskAgain, useLocale, useSelector } from "src/core";
import { type Ad, type FeaturedBusiness, FeaturedBusinessUtils } from "src/domain";
import { ForwardLabel, Image } from "src/generic";
import { Text, Touchable } from "src/kit";
import { useNavigateToAgencyProfile, useNavigateToSellerProfile } from "src/navigation";
import { AssetImage, Dimensions } from "src/theme";
import { EventName, trackAdEvent } from "src/tracking";
import { VerifiedSellerBadge } from "src/verification/badge";
import { IN_AD_BODY } from "../../constants";
import { loadSeller } from "../../profiles/sagas";
import { selectSellerProfileByID } from "../../selectors";
import type { AdProps } from "../adProps";
import { useLastComplete } from "../memory";
import { Section } from "../Section";
import { CertificationRow } from "./CertificationRow";

/** Stays when a page further on loads another seller. */
function useSellerProfileForAd({ userExternalID }: Ad) {
  const dispatch = useDispatch();
  const profile = useLastComplete(
    "seller",
    useSelector((state) => selectSellerProfileByID(state, userExternalID)),
    Boolean,
  );
  const hasFailed = useIsResourceInErrorState(Resource.SELLER_PROFILE);
  useAskAgain(useIsFocused() && !profile, () => hasFailed && dispatch(loadSeller(userExternalID)));
  return profile;
}

function useSellerName(ad: Ad): string | undefined {
  const profile = useSellerProfileForAd(ad);
  return ad.agents[0]?.name || ad.contactInfo.name || profile?.name;
}

function Facts({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.facts}>
      <Text category="s2" numberOfLines={2} {...addTestID("profileName")}>
        {name || " "}
      </Text>
      {children}
      <ForwardLabel text={_("See profile")} testID="seeProfile" />
    </View>
  );
}

function AgencyProfileSection({ ad, agency }: AdProps & { agency: FeaturedBusiness }) {
  const openAgency = useNavigateToAgencyProfile();
  const sellerName = useSellerName(ad);
  return (
    <Section title={_("Listed by agency")}>
      <Touchable
        {...addTestID("viewProfile")}
        style={styles.card}
        onPress={() => openAgency(agency.externalID)}
      >
        <Facts name={agency.name}>
          {ad.isSellerVerified && <VerifiedSellerBadge text={_("Verified Business")} />}
          {sellerName ? (
            <Text category="p2" {...addTestID("agentName")}>
              {sellerName}
            </Text>
          ) : null}
          {agency.commercialNumber ? (
            <Text category="c1" {...addTestID("taxReg")}>
              {_("Comm. ID: {0}", { 0: agency.commercialNumber })}
            </Text>
          ) : null}
        </Facts>
        <Image
          source={agency.logo?.url || AssetImage.AGENCY_AVATAR}
          resizeMode="contain"
          style={styles.logo}
        />
      </Touchable>
      {FeaturedBusinessUtils.isCertified(agency) && <CertificationRow logoURL={agency.syndicateLogo?.url} />}
    </Section>
  );
}

function SellerSection({ ad }: AdProps) {
  const dispatch = useDispatch();
  const locale = useLocale();
  const openSeller = useNavigateToSellerProfile();
  const profile = useSellerProfileForAd(ad);
  const name = ad.contactInfo.name || profile?.name || "";
  const avatar = useUserAvatar({ externalID: ad.userExternalID, name, image: profile?.image });
  const open = () => {
    dispatch(trackAdEvent({ event: EventName.AD_SELLER_PROFILE_CLICK, parameters: IN_AD_BODY }, ad));
    openSeller(ad.userExternalID);
  };
  return (
    <Section title={_("Listed by private user")}>
      <Touchable {...addTestID("viewProfile")} style={styles.card} onPress={open}>
        <UserAvatar avatar={avatar} style={styles.avatar} />
        <Facts name={name}>
          {ad.isSellerVerified && <VerifiedSellerBadge text={_("Verified User")} />}
          <Text category="p2">
            {profile?.createdAt
              ? _("Member since {0}", { 0: formatTimestamp(profile.createdAt, "MMM yyyy", locale) })
              : " "}
          </Text>
          {profile?.commercialNumber ? (
            <Text category="p2" {...addTestID("commercialNumber")}>
              {_("Comm. ID: {0}", { 0: profile.commercialNumber })}
            </Text>
          ) : null}
        </Facts>
      </Touchable>
    </Section>
  );
}

/** Who listed the ad; opens their profile. */
export const SellerProfileSection = memo(function SellerProfileSection({ ad }: AdProps) {
  return ad.agency?.active ? <AgencyProfileSection ad={ad} agency={ad.agency} /> : <SellerSection ad={ad} />;
});

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "flex-start", gap: Dimensions.primarySpacing },
  facts: { flex: 1, gap: Dimensions.elementSpacing },
  avatar: { width: 64, height: 64 },
  logo: { width: 140, height: 46, borderRadius: 10 },
});
