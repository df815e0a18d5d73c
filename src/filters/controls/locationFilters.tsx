import { useEnableAutomaticRadiusSlots } from "src/api";
import { useRadiusFilterDistances } from "src/api/settings";
import { _, LocationRefineAction, useSelector } from "src/core";
import { type ChoiceValue, FilterRow, SingleChoiceSelectionRow } from "src/generic";
import { useLocationName } from "src/locations";
import { useNavigateToLocationFilters } from "src/navigation";
import { PageSection, PageType, useTrackFilterChange } from "src/tracking";
import { FilterContainer } from "../components/FilterContainer";
import { useRadiusField } from "../radius";
import { selectAllowsRadius } from "../selectors";
import { useSetFiltersFromParams } from "../state";

const trackingParams = {
  page_type: PageType.SEARCH_RESULTS,
  page_section: PageSection.FILTERS,
  includeCurrentSearchParams: true,
};

export function LocationsFilter() {
  const name = useLocationName() ?? "";
  const openPicker = useNavigateToLocationFilters({
    refineAction: LocationRefineAction.REFINE_AND_GO_BACK,
    defaultValue: name,
    trackingParams,
  });
  return (
    <FilterContainer>
      <FilterRow title={_("Location")} text={name} testID="filterRow-Location" onPress={() => openPicker()} />
    </FilterContainer>
  );
}

export function LocationRadiusFilter() {
  const { field, radius } = useRadiusField();
  const setFilters = useSetFiltersFromParams();
  const track = useTrackFilterChange();
  const selected = radius === 0 ? field.choices[0] : field.choices.find(({ value }) => value === radius);
  const change = (value: ChoiceValue) => {
    const locationRadius = value === null ? null : String(value);
    setFilters({ locationRadius });
    track({ value: locationRadius ?? "any", name: field.attribute });
  };
  return (
    <FilterContainer>
      <SingleChoiceSelectionRow
        fieldName={field.name}
        choices={field.choices}
        selectedValue={selected?.value}
        displayValue={selected?.label ?? _("Any")}
        onChange={change}
      />
    </FilterContainer>
  );
}

/** The place, and the distance around it where the search does not widen by itself. */
export function LocationGroupFilter() {
  const allowsRadius = useSelector(selectAllowsRadius);
  const isAutomatic = useEnableAutomaticRadiusSlots();
  const hasDistances = useRadiusFilterDistances().length > 0;
  return (
    <>
      <LocationsFilter />
      {allowsRadius && !isAutomatic && hasDistances && <LocationRadiusFilter />}
    </>
  );
}
