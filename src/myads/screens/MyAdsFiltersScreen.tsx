import { useDispatch } from "react-redux";
import { useEnableEliteAds, useEnableMyAdsSearchByAdID } from "src/api/settings";
import { _, addTestID, CategoryRefineAction, DraftFiltersType } from "src/core";
import type { Category } from "src/domain";
import { FilterContainer } from "src/filters";
import {
  applyDraftFilters,
  Filter,
  resetDraftFilters,
  TextInputFilter,
  useDraftFilterValue,
} from "src/filters/drafts";
import { CloseHeader, defaultHitSlop, FilterRow, FormScreen } from "src/generic";
import { Icon, Text, Touchable } from "src/kit";
import { useNavigateToParentCategories } from "src/navigation";
import { Icons } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType, useTrackedCallback } from "src/tracking";
import { createAdStatusChoices } from "../filters/statusChoices";

const { MY_ADS } = DraftFiltersType;
const categoryClick = createScreenTrackingEvent(PageType.CATEGORY_PAGE, EventName.CATEGORIES_CLICK);

function ClearAll() {
  const dispatch = useDispatch();
  return (
    <Touchable
      hitSlop={defaultHitSlop}
      onPress={() => dispatch(resetDraftFilters(MY_ADS))}
      {...addTestID("resetFilters")}
    >
      <Text category="s1">{_("Clear all")}</Text>
    </Touchable>
  );
}

function CategoryFilter() {
  const category = useDraftFilterValue<Category>("category", MY_ADS);
  const openPicker = useNavigateToParentCategories(
    CategoryRefineAction.REFINE_MY_ADS_CATEGORY_AND_GO_BACK,
    categoryClick.parameters,
    true,
  );
  return (
    <FilterContainer>
      <FilterRow
        title={_("Category")}
        text={category?.displayName ?? _("No category selected")}
        onPress={useTrackedCallback(openPicker, categoryClick)}
      />
    </FilterContainer>
  );
}

export default function MyAdsFiltersScreen() {
  const dispatch = useDispatch();
  const placeholder = useEnableMyAdsSearchByAdID() ? _("Search by ad title or ID") : _("Search by ad title");
  const choices = createAdStatusChoices(useEnableEliteAds());
  return (
    <FormScreen
      header={<CloseHeader title={_("Filters")} accessoryRight={ClearAll} />}
      submitButtonText={_("APPLY")}
      onSubmit={() => dispatch(applyDraftFilters(MY_ADS))}
    >
      <TextInputFilter
        draftFilterKey={MY_ADS}
        attribute="freeTextSearch"
        placeholder={placeholder}
        accessoryLeft={(props) => <Icon {...props} name={Icons.SEARCH_OUTLINE} />}
      />
      <Filter
        draftFilterKey={MY_ADS}
        field={{ attribute: "adStatus", name: _("Ad status"), filterType: "single_choice", choices }}
      />
      <CategoryFilter />
    </FormScreen>
  );
}
