import { _, BRANDING, LocationRefineAction, useSelector } from "src/core";
import type { AccessoryProps } from "src/kit";
import { useLocationName } from "src/locations";
import { useNavigateToFilters, useNavigateToLocationFilters } from "src/navigation";
import { useRefinedSearch } from "src/search";
import { Icons } from "src/theme";
import { PageSection, PageType } from "src/tracking";
import { FilterChipIcon } from "../components/FilterChipIcon";
import { useRadiusField } from "../radius";
import { selectLocationFilterValue } from "../selectors";
import { SearchChip } from "./SearchChip";

export const inResultsHeader = {
  page_type: PageType.SEARCH_RESULTS,
  page_section: PageSection.HEADER,
  includeCurrentSearchParams: true,
};

const ArrowDown = (props: AccessoryProps) => <FilterChipIcon {...props} name={Icons.ARROW_DOWN} />;

export function LocationChip() {
  const refineSearch = useRefinedSearch();
  const place = useSelector(selectLocationFilterValue);
  const locationName = useLocationName();
  // The marketplace's own country hides nothing worth a name; another one does.
  const name = place && place.externalID !== BRANDING.defaultLocationExternalID ? locationName : null;
  const openPicker = useNavigateToLocationFilters({
    refineAction: LocationRefineAction.REFINE_AND_GO_TO_SEARCH,
    defaultValue: name,
    trackingParams: inResultsHeader,
  });
  const chip = { testID: "locationChip", onPress: () => openPicker() };
  return name ? (
    <SearchChip {...chip} text={name} onRemove={() => refineSearch({ location: null, page: 1 })} />
  ) : (
    <SearchChip {...chip} text={_("All country")} accessoryRight={ArrowDown} />
  );
}

export function LocationRadiusChip() {
  const refineSearch = useRefinedSearch();
  const openFilters = useNavigateToFilters();
  const { field, radius } = useRadiusField();
  // The first distance is the default.
  const choice = field.choices.slice(1).find(({ value }) => value === radius);
  return choice ? (
    <SearchChip
      testID="locationRadiusChip"
      text={choice.label}
      onPress={() => openFilters()}
      onRemove={() => refineSearch({ locationRadius: null, page: 1 })}
    />
  ) : null;
}
