import { _ } from "src/core";
import { ContactSalesSection } from "../property/ContactSalesSection";
import { FeaturedAdsSection } from "../property/FeaturedAdsSection";
import { FeaturedAgenciesSection } from "../property/FeaturedAgenciesSection";
import { PropertyVerticalHomeContainer } from "../property/PropertyVerticalHomeContainer";
import { SearchSection } from "../property/SearchSection";
import { useCarVerticalEntry } from "../verticals/entries";

export default function PropertyVerticalHomeScreen() {
  return (
    <PropertyVerticalHomeContainer
      title={_("Your next property is here.")}
      subtitle={_("Let's find a home that's perfect for you")}
      headerEntries={[useCarVerticalEntry()]}
    >
      <SearchSection />
      <FeaturedAdsSection />
      <FeaturedAgenciesSection
        title={_("Explore Featured Agencies")}
        subtitle={_("Explore our trusted agencies")}
      />
      <ContactSalesSection
        title={_("Become a trusted Agency?")}
        subtitle={_("Join our ever growing group of brokers covering all over Lebanon")}
      />
    </PropertyVerticalHomeContainer>
  );
}
