import { useNavigation } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import { useSelector } from "react-redux";
import { useEnableSearchAdsCount } from "src/api";
import { _, alphabeticalPriorityComparator } from "src/core";
import { useRouteParams } from "src/core/screen";
import type { CategoryField } from "src/domain";
import { FacetedChoiceItem } from "src/filters";
import { selectFacetsGrouppedByChoiceValue } from "src/filters/facets";
import {
  AutoCompleteList,
  type Choice,
  HeaderCloseButton,
  LoadingWithText,
  NavigationScreenHeader,
  Screen,
} from "src/generic";
import { EXTRA_FIELDS_PREFIX, type SearchRootState, useSearchLoadingState } from "src/search/engine";

export interface FacetedChoicesParams {
  title: string;
  field: Pick<CategoryField, "attribute" | "name" | "choices">;
  /** Receives the pressed choice and leaves the screen. */
  onPress: (choice: Choice) => void;
  showFacetsCount?: boolean;
  /** Whether all choices together can be chosen; they can when left out. */
  showAllChoice?: boolean;
}

const ROW_HEIGHT = 56;

/** By name; with counts those with the most ads first. */
function useSortedChoices({ attribute, choices }: FacetedChoicesParams["field"], showCounts: boolean) {
  const counts = useSelector((state: SearchRootState) =>
    selectFacetsGrouppedByChoiceValue(state, EXTRA_FIELDS_PREFIX + attribute),
  );
  return useMemo(() => {
    const countOf = ({ value }: Choice) => (showCounts && counts[String(value)]) || 0;
    return [...choices].sort(
      (first, second) => countOf(second) - countOf(first) || alphabeticalPriorityComparator(first, second),
    );
  }, [choices, counts, showCounts]);
}

/** Lets other screens ask for one choice of a category field. */
export default function FacetedChoicesScreen() {
  const params = useRouteParams<FacetedChoicesParams>();
  const { title, field, onPress, showFacetsCount = false, showAllChoice = true } = params;
  const navigation = useNavigation();
  const showCounts = useEnableSearchAdsCount() && showFacetsCount;
  const choices = useSortedChoices(field, showCounts);
  const { loading } = useSearchLoadingState();
  // The receiver leaves this screen: a second press would leave the next one as well.
  const press = useCallback(
    (choice: Choice) => navigation.isFocused() && onPress(choice),
    [navigation, onPress],
  );
  return (
    <Screen header={<NavigationScreenHeader title={title} accessoryLeft={HeaderCloseButton} />}>
      {loading && showCounts ? (
        <LoadingWithText text={_("Preparing data...")} />
      ) : (
        <AutoCompleteList
          data={choices}
          showAllChoice={showAllChoice}
          placeholder={_("Search for a {0}", { 0: field.name.toLowerCase() })}
          itemSize={ROW_HEIGHT}
          renderItem={(choice) => (
            <FacetedChoiceItem
              choice={choice}
              onPress={press}
              facetsKey={field.attribute}
              showFacetsCount={showCounts}
            />
          )}
        />
      )}
    </Screen>
  );
}
