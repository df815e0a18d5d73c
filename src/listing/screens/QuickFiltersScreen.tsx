import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { PopularCategories } from "src/categories/refine";
import { _, addTestID, useDebouncedCallback, useIsKeyboardVisible } from "src/core";
import { BackHeader, Screen, useCallbackBeforeLeaveScreen } from "src/generic";
import { MainRoutes, useNavigation } from "src/navigation";
import { useClearFilters } from "src/search";
import { Dimensions } from "src/theme";
import { type EventParameters, PageSection, PageType } from "src/tracking";
import { FreeTextSearchInput } from "../quickSearch/FreeTextSearchInput";
import { FreeTextSuggestions } from "../quickSearch/FreeTextSuggestions";
import { RecentFreeTextQueries } from "../quickSearch/RecentFreeTextQueries";

/** Milliseconds. */
const TYPING_PAUSE = 150;
/** A search opens its results by resetting the stack. */
const SEARCHING = ["RESET"];

function useTrackingParameters(): EventParameters {
  const navigation = useNavigation();
  const [parameters] = useState(() => ({
    page_type:
      navigation.getState()?.routes.at(-2)?.name === MainRoutes.TAB ? PageType.HOME : PageType.SEARCH_RESULTS,
    page_section: PageSection.HEADER,
  }));
  return parameters;
}

/** Where one types what to search for. */
export default function QuickFiltersScreen() {
  useCallbackBeforeLeaveScreen({ callback: useClearFilters(), skippedActions: SEARCHING });
  const trackingParameters = useTrackingParameters();
  const { keyboardHeight } = useIsKeyboardVisible();
  const [input, setInput] = useState("");
  const followTyping = useDebouncedCallback((text: string) => setInput(text.trim()), TYPING_PAUSE);
  return (
    <Screen header={<BackHeader title={_("Quick Filters")} />}>
      <FreeTextSearchInput
        autoFocus
        trackingParameters={trackingParameters}
        onChangeText={followTyping}
        style={styles.input}
        {...addTestID("freeTextInput")}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: keyboardHeight }}
        {...addTestID("suggestedQueries")}
      >
        <RecentFreeTextQueries input={input} trackingParameters={trackingParameters} />
        {input ? (
          <FreeTextSuggestions input={input} />
        ) : (
          <PopularCategories trackingParameters={trackingParameters} />
        )}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ input: { marginBottom: Dimensions.secondarySpacing } });
