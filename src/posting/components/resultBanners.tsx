import { StyleSheet } from "react-native";
import { _ } from "src/core";
import type { Ad } from "src/domain";
import { Banner, type BannerProps } from "src/generic";
import { Dimensions, Icons } from "src/theme";
import { useLimitedAdMessages } from "../limits";

const ResultBanner = (props: BannerProps) => (
  <Banner titleProps={{ category: "h5", isNews: true }} style={styles.banner} {...props} />
);

export const SellSuccessBanner = () => (
  <ResultBanner
    status="success"
    icon={Icons.HANDSHAKE_SUCCESS}
    title={_("Your Ad has been uploaded successfully!")}
    testID="sellSuccessBanner"
  />
);

export const PackageBoughtSuccessBanner = () => (
  <ResultBanner
    status="success"
    icon={Icons.HANDSHAKE_SUCCESS}
    title={_("Package purchased successfully!")}
    testID="packageBoughtSuccessBanner"
  />
);

export function AdLimitsBanner({ ad }: { ad: Ad }) {
  const { subtitle } = useLimitedAdMessages(ad);
  return (
    <ResultBanner
      status="warning"
      icon={Icons.SIGNAL_WARNING}
      title={_("Your Ad was not posted")}
      description={subtitle}
      testID="adNotPostedBanner"
    />
  );
}

export const ApplyLimitsBanner = () => (
  <ResultBanner
    status="success"
    icon={Icons.BADGE_PENDING_SUCCESS}
    title={_("Almost there ...")}
    description={_("Your ad is one step away from being live")}
    testID="applyLimitsBanner"
  />
);

const styles = StyleSheet.create({
  banner: { paddingVertical: Dimensions.primarySpacing, marginBottom: Dimensions.sectionSpacing },
});
