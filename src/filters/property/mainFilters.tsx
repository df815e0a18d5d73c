import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { _, type DraftSearchFiltersType, FilterValues, type LocationRefineAction } from "src/core";
import { CategoryUtils } from "src/domain";
import { ChoiceSelectionRow } from "src/generic";
import { computeLocationDisplayName, type TrackingParameters, useDefaultLocation } from "src/locations";
import { ModalRoutes, useNavigateToLocationFilters, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { useDraftSearchFilterValue } from "../searchDrafts";
import { FilterBox } from "./FilterBox";
import { PROPERTY_FOR_RENT, PROPERTY_FOR_SALE, useDraftPurpose } from "./purpose";

interface OfDraft {
  draftFiltersKey: DraftSearchFiltersType;
}

/** Names the draft's kind of property and opens the kinds of its purpose. */
export function PropertySubtypeFilter({ draftFiltersKey }: OfDraft) {
  const navigation = useNavigation();
  const { category, kinds } = useDraftPurpose(draftFiltersKey);
  const isKind = category && CategoryUtils.isSubtypeOfProperty(category);
  return (
    <FilterBox
      testID="subCategorySelection"
      label={_("Property type")}
      displayValue={isKind ? category.name : _("Select a property type")}
      accessoryRight={Icons.ARROW_RIGHT}
      onPress={() =>
        navigation.navigate(ModalRoutes.PROPERTIES_TYPE_MODAL, { categories: kinds, draftFiltersKey })
      }
    />
  );
}

interface LocationSearchInputProps extends OfDraft {
  refinementAction: LocationRefineAction;
  trackingParams?: TrackingParameters;
}

export function LocationSearchInput({
  draftFiltersKey,
  refinementAction,
  trackingParams,
}: LocationSearchInputProps) {
  const country = useDefaultLocation();
  const location = useDraftSearchFilterValue(FilterValues.location, draftFiltersKey);
  const name = computeLocationDisplayName(location ?? country);
  return (
    <FilterBox
      testID="locationBar"
      label={_("Location")}
      displayValue={name || _("City, district or neighborhood")}
      accessoryLeft={Icons.LOCATION_PIN}
      onPress={useNavigateToLocationFilters({
        refineAction: refinementAction,
        defaultValue: name,
        trackingParams,
      })}
    />
  );
}

interface MainFiltersSectionProps extends OfDraft {
  renderLocationInput: () => ReactNode;
}

/** To buy or to rent, where, and what kind. */
export function MainFiltersSection({ draftFiltersKey, renderLocationInput }: MainFiltersSectionProps) {
  const { purpose, choosePurpose } = useDraftPurpose(draftFiltersKey);
  return (
    <View style={styles.section}>
      <ChoiceSelectionRow
        choices={[
          { label: _("Properties for sale"), value: PROPERTY_FOR_SALE },
          { label: _("Properties for rent"), value: PROPERTY_FOR_RENT },
        ]}
        selectedValue={[purpose ?? PROPERTY_FOR_SALE]}
        onChange={({ value }) => choosePurpose(value)}
      />
      {renderLocationInput()}
      <PropertySubtypeFilter draftFiltersKey={draftFiltersKey} />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: Dimensions.primarySpacing } });
