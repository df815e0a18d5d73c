import { type ComponentProps, memo, type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { addTestID, Boundaries } from "src/core";
import { DFPPosition } from "src/dfp";
import { AdUtils } from "src/domain";
import { LazySection } from "src/generic";
import { AdBanner } from "src/myads/banners";
import { useCanActiveUserEditAd } from "src/session";
import { Dimensions } from "src/theme";
import { AdStats } from "../metrics";
import { useIsAmongTopPages } from "../openPages";
import { RelatedAdsSection } from "../related/RelatedAdsSection";
import { ReportAdSection } from "../report/ReportAdSection";
import { AdDetailsBannerSection } from "./AdDetailsBannerSection";
import type { AdProps } from "./adProps";
import { BasicInfoSection } from "./basicInfo/BasicInfoSection";
import { DeliverySection } from "./DeliverySection";
import { DescriptionSection } from "./description/DescriptionSection";
import { DetailsSection } from "./fields/DetailsSection";
import { HighlightsSection } from "./fields/HighlightsSection";
import { MultipleEnumFieldsSection } from "./fields/MultipleEnumFieldsSection";
import { GallerySection } from "./gallery/GallerySection";
import { MissingDetails } from "./MissingDetails";
import { PageMemory } from "./memory";
import { PostedAtSection } from "./PostedAtSection";
import { SafetyRulesSection } from "./SafetyRulesSection";
import { SellerProfileSection } from "./seller/SellerProfileSection";
import { useTrackAdView } from "./useTrackAdView";

const { TOP, MIDDLE, BOTTOM } = DFPPosition;

const FieldsAndDescription = ({ ad }: AdProps) => (
  <Boundaries>
    <HighlightsSection ad={ad} />
    <DetailsSection ad={ad} />
    <MultipleEnumFieldsSection ad={ad} />
    {AdUtils.isFullAd(ad) ? <DescriptionSection ad={ad} /> : <MissingDetails ad={ad} />}
  </Boundaries>
);

function SearchedAdDetailsSections({ ad }: AdProps) {
  const isFull = AdUtils.isFullAd(ad);
  useTrackAdView(isFull, ad);
  return (
    <Boundaries>
      <GallerySection ad={ad} />
      <BasicInfoSection ad={ad} />
      <AdDetailsBannerSection ad={ad} position={TOP} />
      <FieldsAndDescription ad={ad} />
      <LazySection>
        <DeliverySection ad={ad} />
        <SellerProfileSection ad={ad} />
        <AdDetailsBannerSection ad={ad} position={MIDDLE} />
        <PostedAtSection ad={ad} />
        <ReportAdSection ad={ad} />
        {isFull && <RelatedAdsSection adExternalID={ad.externalID} />}
        <AdDetailsBannerSection ad={ad} position={BOTTOM} />
        <SafetyRulesSection />
      </LazySection>
    </Boundaries>
  );
}

const OwnerAdDetailsSections = ({ ad }: AdProps) => (
  <Boundaries>
    <GallerySection ad={ad} />
    <AdStats ad={ad} style={styles.stats} />
    <AdBanner ad={ad} />
    <BasicInfoSection ad={ad} />
    <LazySection>
      <AdDetailsBannerSection ad={ad} position={TOP} type="owner" />
    </LazySection>
    <FieldsAndDescription ad={ad} />
    <LazySection>
      <AdDetailsBannerSection ad={ad} position={MIDDLE} type="owner" />
      <PostedAtSection ad={ad} />
      <AdDetailsBannerSection ad={ad} position={BOTTOM} type="owner" />
    </LazySection>
  </Boundaries>
);

/** Takes the room of its children while they are not drawn, so that the page keeps its place. */
function Undrawable({ isDrawn, children }: { isDrawn: boolean; children: ReactNode }) {
  const height = useRef(0);
  const wasUndrawn = useRef(false);
  wasUndrawn.current ||= !isDrawn;
  return (
    <View
      style={wasUndrawn.current && { minHeight: height.current }}
      onLayout={({ nativeEvent: { layout } }) => {
        height.current = layout.height;
      }}
    >
      {isDrawn && children}
    </View>
  );
}

type AdDetailsSectionsProps = AdProps & Pick<ComponentProps<typeof Animated.ScrollView>, "onScroll">;

/** The body of an ad's page: a shop window for buyers, with figures for those who look after it. */
export const AdDetailsSections = memo(function AdDetailsSections({ ad, onScroll }: AdDetailsSectionsProps) {
  const Sections = useCanActiveUserEditAd(ad) ? OwnerAdDetailsSections : SearchedAdDetailsSections;
  return (
    <Animated.ScrollView
      {...addTestID("adDetails")}
      bounces={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
    >
      <PageMemory>
        <Undrawable isDrawn={useIsAmongTopPages()}>
          <Sections ad={ad} />
        </Undrawable>
      </PageMemory>
    </Animated.ScrollView>
  );
});

const styles = StyleSheet.create({
  stats: { marginHorizontal: Dimensions.primarySpacing, marginTop: Dimensions.primarySpacing },
});
