import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useFresh } from "src/api/fresh";
import { usePackageAvailabilityDays } from "src/api/settings";
import { _, addTestID, Resource, useSelector } from "src/core";
import { PackageGroupKey } from "src/domain";
import { ContentPreviewScrollView, useScrollToSection } from "src/generic";
import { Chip, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { selectAvailableSections, selectFirstPostMoreSection } from "../../offers";
import { ContactSalesSection } from "../ContactSalesSection";
import { CurrencySelection } from "../CurrencySelection";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";
import {
  AutoBoostToTopPackagesSection,
  BoostToTopPackagesSection,
  ElitePackagesSection,
  FeaturedPackagesSection,
  LimitAndFeaturedPackagesSection,
  LimitsPackagesSection,
  PostMoreAndAutoBoostPackagesSectionPackagesSection,
} from "./offerSections";
import { InfoNote } from "./SectionGroup";

const PackagesBanner = () => (
  <View style={[styles.banner, { backgroundColor: useTheme().yellow_02 }]}>
    <View style={styles.slogans}>
      <Text category="h5" style={textStyles.centred}>
        {_("Discounts on Bundles")}
      </Text>
      <Text category="p2" style={textStyles.centred}>
        {_("Buy in bundles and pay less")}
      </Text>
    </View>
    <SquareIcon name={Icons.DISCOUNT} size={2 * Dimensions.actionIcon} />
  </View>
);

const computeSectionDisplayName = (key: ReturnType<typeof selectAvailableSections>[number]): string =>
  ({
    [PackageGroupKey.LIMIT_AND_AUTOBOOST]: _("Post More Ads"),
    [PackageGroupKey.ELITE]: _("Elite"),
    [PackageGroupKey.FEATURED]: _("Feature"),
    [PackageGroupKey.BOOST_TO_TOP]: _("Boost To Top"),
    [PackageGroupKey.AUTOBOOST]: _("Auto Boost"),
  })[key];

function SectionsFiltersList() {
  const sections = useSelector(selectAvailableSections);
  const firstPostMore = useSelector(selectFirstPostMoreSection);
  const scrollToSection = useScrollToSection();
  return (
    <ContentPreviewScrollView>
      <View style={styles.tabs}>
        {sections.map((key) => (
          <Chip
            key={key}
            {...addTestID(key)}
            size="small"
            selected
            onPress={() => scrollToSection(key === PackageGroupKey.LIMIT_AND_AUTOBOOST ? firstPostMore : key)}
          >
            {computeSectionDisplayName(key)}
          </Chip>
        ))}
      </View>
    </ContentPreviewScrollView>
  );
}

const PackageExpireMessage = () => (
  <InfoNote
    text={_("All bundles can be used within {availabilityDays} days from purchase date.", {
      availabilityDays: usePackageAvailabilityDays(),
    })}
  />
);

/** The catalogue of a category. It stands in a scroll view with a section manager. */
export const PackagesSections = memo(function PackagesSections() {
  useFresh(Resource.PACKAGE_OFFERS);
  return (
    <View style={styles.body}>
      <PackagesBanner />
      <SectionsFiltersList />
      <CurrencySelection />
      <PackageExpireMessage />
      <PostMoreAndAutoBoostPackagesSectionPackagesSection />
      <LimitAndFeaturedPackagesSection />
      <LimitsPackagesSection />
      <ElitePackagesSection />
      <FeaturedPackagesSection />
      <BoostToTopPackagesSection />
      <AutoBoostToTopPackagesSection />
      <ContactSalesSection />
    </View>
  );
});

const { primarySpacing, ternarySpacing, elementSpacing } = Dimensions;

const styles = StyleSheet.create({
  body: { paddingTop: primarySpacing, paddingBottom: 2 * primarySpacing },
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    marginHorizontal: primarySpacing,
    padding: primarySpacing,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  slogans: { flex: 1, gap: ternarySpacing },
  tabs: {
    flexDirection: "row",
    gap: ternarySpacing,
    padding: primarySpacing,
    // The strip itself brings the rest of the margin.
    paddingStart: primarySpacing - elementSpacing,
  },
});
