import { StackActions } from "@react-navigation/native";
import { _, type RootState, useStore } from "src/core";
import type { SearchParams } from "src/domain";
import type { Choice } from "src/generic";
import { MainRoutes, navigationDispatch, useNavigateToSearch, useNavigation } from "src/navigation";
import { selectCurrentSearchParams } from "src/search/engine";
import { useHierarchicalFilterDisplayValue } from "../choices";
import { useExistingCategoryFieldFilterValue, useSetFiltersFromParams } from "../state";
import { createChildListOptions, getChildChoices } from "../state/hierarchicalFlow";
import type { MakeModelFields } from "../types";
import { toChosenValues, toFieldValue } from "../values";

/** The chosen make and its chosen models in words. */
export function useMakeModelOptions({ makeField, modelField }: MakeModelFields) {
  const makes = toChosenValues(useExistingCategoryFieldFilterValue(makeField.attribute));
  const models = toChosenValues(useExistingCategoryFieldFilterValue(modelField.attribute));
  const selectedMake = makeField.choices.find(({ value }) => value === makes[0]);
  const makeText = useHierarchicalFilterDisplayValue(makeField.choices, makes);
  const modelText = useHierarchicalFilterDisplayValue(getChildChoices(modelField, selectedMake), models, "");
  return { selectedMake, modelText, displayValue: modelText ? `${makeText} ${modelText}` : makeText };
}

const readChosen = (state: RootState, { attribute }: { attribute: string }) =>
  toChosenValues(selectCurrentSearchParams(state).extraFields?.[attribute]);

/** What ends the choice: the change that is still to be made, and how many lists are open. */
type Finish = (change: SearchParams | null, openLists: number) => void;

/** The list of makes keeps its handler while it is open, so the handler reads the store when it is called. */
function useOnMakePress({ makeField, modelField }: MakeModelFields, finish: Finish) {
  const store = useStore();
  const navigation = useNavigation();
  const setFilters = useSetFiltersFromParams();
  return (make: Choice) => {
    const isAnotherMake = make.value !== (readChosen(store.getState(), makeField)[0] ?? null);
    const makeAlone = {
      extraFields: {
        [makeField.attribute]: toFieldValue(makeField, make.value),
        [modelField.attribute]: null,
      },
    };
    const models = getChildChoices(modelField, make);
    if (make.value === null || models.length === 0) {
      return finish(isAnotherMake ? makeAlone : null, 1);
    }
    if (isAnotherMake) {
      setFilters(makeAlone);
    }
    navigation.navigate(MainRoutes.AUTOCOMPLETE_LIST_SCREEN, {
      ...createChildListOptions(modelField),
      title: _("Choose {0}", { 0: modelField.name }),
      choices: models,
      selectedValues: isAnotherMake ? [] : readChosen(store.getState(), modelField),
      onSubmit: (values) =>
        finish({ extraFields: { [modelField.attribute]: toFieldValue(modelField, values) } }, 2),
    });
  };
}

const describeMakeList = ({ makeField }: MakeModelFields, onPress: (make: Choice) => void) => ({
  title: makeField.name,
  field: makeField,
  showFacetsCount: true,
  onPress,
});

const closeLists = (count: number) => navigationDispatch(() => StackActions.pop(count));

/** From the filters screen: the choice changes the filters and returns to the form. */
export function useOpenMakeList(fields: MakeModelFields): () => void {
  const navigation = useNavigation();
  const setFilters = useSetFiltersFromParams();
  const onPress = useOnMakePress(fields, (change, openLists) => {
    closeLists(openLists);
    if (change) {
      setFilters(change);
    }
  });
  return () => navigation.navigate(MainRoutes.FACETED_CHOICES_SCREEN, describeMakeList(fields, onPress));
}

/** From the chip: the choice is searched at once. */
export function useOpenMakeQuickFilter(fields: MakeModelFields): () => void {
  const navigation = useNavigation();
  const search = useNavigateToSearch();
  const onPress = useOnMakePress(fields, (change, openLists) =>
    change ? search(change) : closeLists(openLists),
  );
  return () => navigation.navigate(MainRoutes.MAKE_MODEL_QUICK_FILTER, describeMakeList(fields, onPress));
}
