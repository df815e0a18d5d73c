import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { PopularCategories } from "src/categories/refine";
import { _, addTestID, useDebouncedCallback, useIsKeyboardVisible } from "src/core";
import { BackHeader, Screen, useCallbackBeforeLeaveScreen } from "src/generic";
import { dragClosesKeyboard, SuggestionArea } from "src/kit";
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

function useRemoveFiltersBeforeLeave(): void {
  useCallbackBeforeLeaveScreen({ callback: useClearFilters(), skippedActions: SEARCHING });
}

function FreeTextQueriesList({
  input,
  trackingParameters,
}: {
  input: string;
  trackingParameters: EventParameters;
}) {
  const { keyboardHeight } = useIsKeyboardVisible();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...dragClosesKeyboard}
      contentContainerStyle={{ paddingBottom: keyboardHeight }}
      {...addTestID("suggestedQueries")}
    >
      <RecentFreeTextQueries input={input} trackingParameters={trackingParameters} />
      {input ? (
        <FreeTextSuggestions input={input} trackingParameters={trackingParameters} />
      ) : (
        <PopularCategories trackingParameters={trackingParameters} />
      )}
    </ScrollView>
  );
}

/** Where one types what to search for. */
export default function QuickFiltersScreen() {
  useRemoveFiltersBeforeLeave();
  const trackingParameters = useTrackingParameters();
  const [input, setInput] = useState("");
  const followTyping = useDebouncedCallback((text: string) => setInput(text.trim()), TYPING_PAUSE);
  return (
    <Screen header={<BackHeader title={_("Quick Filters")} />}>
      <SuggestionArea style={styles.area}>
        <FreeTextSearchInput
          autoFocus
          trackingParameters={trackingParameters}
          onChangeText={followTyping}
          style={styles.input}
          {...addTestID("freeTextInput")}
        />
        <FreeTextQueriesList input={input} trackingParameters={trackingParameters} />
      </SuggestionArea>
    </Screen>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  input: { marginBottom: Dimensions.secondarySpacing },
});
