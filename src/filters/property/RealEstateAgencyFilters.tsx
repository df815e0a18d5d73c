import { StyleSheet } from "react-native";
import { _, DraftSearchFiltersType, LocationRefineAction } from "src/core";
import { ChoiceSelectionRow, KeyboardAwareScrollView } from "src/generic";
import { Dimensions } from "src/theme";
import { ExtraFieldsSection } from "./ExtraFieldsSection";
import { LocationSearchInput, PropertySubtypeFilter } from "./mainFilters";
import { PROPERTY_FOR_RENT, PROPERTY_FOR_SALE, useDraftPurpose } from "./purpose";

const key = DraftSearchFiltersType.USER_PROFILE;

function PropertyPurposeFilter() {
  const { purpose, choosePurpose } = useDraftPurpose(key);
  return (
    <ChoiceSelectionRow
      choices={[
        { label: _("All"), value: null },
        { label: _("Sale"), value: PROPERTY_FOR_SALE },
        { label: _("Rent"), value: PROPERTY_FOR_RENT },
      ]}
      selectedValue={[purpose]}
      onChange={({ value }) => choosePurpose(value)}
    />
  );
}

const PropertyTypeFilter = () =>
  useDraftPurpose(key).purpose && <PropertySubtypeFilter draftFiltersKey={key} />;

/** The form that narrows the ads of a real-estate agency's profile. */
export function RealEstateAgencyFilters() {
  return (
    <KeyboardAwareScrollView contentContainerStyle={styles.form}>
      <PropertyPurposeFilter />
      <LocationSearchInput
        draftFiltersKey={key}
        refinementAction={LocationRefineAction.REFINE_FOR_SELLER_PROFILE_FILTERS}
      />
      <PropertyTypeFilter />
      <ExtraFieldsSection draftFilterKey={key} />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  form: { gap: Dimensions.primarySpacing, padding: Dimensions.primarySpacing },
});
