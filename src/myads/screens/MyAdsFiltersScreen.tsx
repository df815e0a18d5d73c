/*
 * Form for filtering the user's own ads by text, status and category. The three fields share one
 * draft key, so they edit a single set of draft values. Submitting runs the handler that refines
 * with those values and goes back, and the header offers a handler that clears them.
 */
import { StyleSheet } from "react-native";
import { useEnableEliteAds, useEnableMyAdsSearchByAdID } from "src/api/settings";
import { _, addTestID, CategoryRefineAction, DraftFiltersType } from "src/core";
import { DraftCategoryFilter, Filter, TextInputFilter } from "src/filters/drafts";
import { CloseHeader, defaultHitSlop, FormScreen } from "src/generic";
import { Icon, Text, Touchable } from "src/kit";
import { Icons } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType } from "src/tracking";
import { useClearMyAdsDraftFilters, useRefineFiltersAndGoBack } from "../filters/hooks";
import { createAdStatusChoices } from "../filters/statusChoices";

/**
 * Each field below has to use this key; one with another key would edit a different set of drafts.
 */
const { MY_ADS } = DraftFiltersType;
/**
 * Created once at module level, so the category filter gets the same tracking event on each
 * render.
 */
const categoryClick = createScreenTrackingEvent(PageType.CATEGORY_PAGE, EventName.CATEGORIES_CLICK);

/**
 * The hook is called while rendering and returns the handler; it is not itself the handler.
 */
function ClearAll() {
  return (
    <Touchable hitSlop={defaultHitSlop} onPress={useClearMyAdsDraftFilters()} {...addTestID("resetFilters")}>
      <Text category="s1">{_("Clear all")}</Text>
    </Touchable>
  );
}

/**
 * Takes the component itself and not an element, so the header renders it and its hook runs within
 * its own render.
 */
const MyAdsFiltersHeader = () => <CloseHeader title={_("Filters")} accessoryRight={ClearAll} />;

/**
 * The setting changes just the placeholder here: the text is stored under the same attribute
 * whether a title or an ID was typed.
 */
const FreeTextSearchInput = () => (
  <TextInputFilter
    draftFilterKey={MY_ADS}
    attribute="freeTextSearch"
    placeholder={useEnableMyAdsSearchByAdID() ? _("Search by ad title or ID") : _("Search by ad title")}
    accessoryLeft={(props) => <Icon {...props} name={Icons.SEARCH_OUTLINE} />}
  />
);

export default function MyAdsFiltersScreen() {
  // The status choices depend on whether elite ads are enabled, so they are built in render and
  // follow a change of that setting.
  const choices = createAdStatusChoices(useEnableEliteAds());
  return (
    <FormScreen
      header={<MyAdsFiltersHeader />}
      submitButtonText={_("APPLY")}
      onSubmit={useRefineFiltersAndGoBack()}
      innerContainerStyle={styles.form}
    >
      <FreeTextSearchInput />
      <Filter
        draftFilterKey={MY_ADS}
        field={{ attribute: "adStatus", name: _("Ad status"), filterType: "single_choice", choices }}
      />
      <DraftCategoryFilter
        draftFilterKey={MY_ADS}
        refineAction={CategoryRefineAction.REFINE_MY_ADS_CATEGORY_AND_GO_BACK}
        pressed={categoryClick}
        hidesTopLevel
      />
    </FormScreen>
  );
}

// Each filter brings its own margins.
const styles = StyleSheet.create({ form: { padding: 0 } });
