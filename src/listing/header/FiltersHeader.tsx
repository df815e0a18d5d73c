import { _, addTestID } from "src/core";
import {
  AnimatedScreenHeader,
  type AnimatedScreenHeaderProps,
  defaultHitSlop,
  HeaderCloseButton,
} from "src/generic";
import { Text, Touchable } from "src/kit";
import { useResetFiltersToDefaults } from "src/search";
import { useSearchSortOption } from "src/search/engine";
import { useLastSearchParams } from "src/search/recent";
import {
  EventName,
  PageSection,
  PageType,
  type TrackedEvent,
  transformSearchParamsForTracking,
  useTrackEvent,
} from "src/tracking";

const clearEvent: TrackedEvent = {
  event: EventName.FILTERS_CLEAR,
  parameters: { page_type: PageType.HOME, page_section: PageSection.FILTERS },
};

function ResetFiltersButton() {
  const track = useTrackEvent(clearEvent);
  const lastSearch = useLastSearchParams();
  const sortOption = useSearchSortOption();
  const reset = useResetFiltersToDefaults();
  const clearAll = () => {
    track(transformSearchParamsForTracking({ ...lastSearch, sortOption }, []));
    reset();
  };
  return (
    <Touchable activeOpacity={0.5} hitSlop={defaultHitSlop} onPress={clearAll} {...addTestID("resetFilters")}>
      <Text category="s2">{_("Clear all")}</Text>
    </Touchable>
  );
}

export const FiltersHeader = (props: AnimatedScreenHeaderProps) => (
  <AnimatedScreenHeader
    accessoryLeft={HeaderCloseButton}
    accessoryRight={<ResetFiltersButton />}
    {...props}
  />
);
