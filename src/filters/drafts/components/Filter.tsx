import { memo } from "react";
import { useDispatch } from "react-redux";
import { type DraftFiltersType, ensureArray } from "src/core";
import { type CategoryField, CategoryFieldFilterType } from "src/domain";
import { type ChoiceValue, HierarchicalSelectionRow, SelectionList } from "src/generic";
import { useFilteredChoices, useHierarchicalFilterDisplayValue } from "../../choices";
import { FilterContainer } from "../../components/FilterContainer";
import { setDraftFilterForField } from "../actions";
import { useDraftFilterValue } from "../hooks";

interface FilterProps {
  field: Pick<CategoryField, "attribute" | "name" | "filterType" | "choices">;
  draftFilterKey: DraftFiltersType;
}

/** Shows what is chosen and opens the list of choices. */
const OneLevelHierarchicalFilter = memo(function OneLevelHierarchicalFilter({
  field,
  draftFilterKey,
}: FilterProps) {
  const dispatch = useDispatch();
  const value = useDraftFilterValue<ChoiceValue | readonly ChoiceValue[]>(field.attribute, draftFilterKey);
  const singleChoice = field.filterType === CategoryFieldFilterType.SINGLE_CHOICE;
  const submit = (values: readonly ChoiceValue[]) => {
    const chosen = values.filter(Boolean);
    const next = singleChoice ? (chosen[0] ?? null) : chosen;
    dispatch(setDraftFilterForField(draftFilterKey, field, next));
  };
  return (
    <HierarchicalSelectionRow
      fieldName={field.name}
      choices={useFilteredChoices(field.choices)}
      displayValue={useHierarchicalFilterDisplayValue(field.choices, value)}
      selectedValues={ensureArray(value ?? undefined)}
      singleChoice={singleChoice}
      allowEmptySelection
      onSubmitPress={submit}
    />
  );
});

const SingleChoiceFilter = memo(function SingleChoiceFilter({ field, draftFilterKey }: FilterProps) {
  const dispatch = useDispatch();
  const value = useDraftFilterValue<ChoiceValue>(field.attribute, draftFilterKey);
  return (
    <SelectionList
      choices={useFilteredChoices(field.choices, { shouldAddAllOption: true })}
      selectedValue={value ?? null}
      onChange={(choice) => dispatch(setDraftFilterForField(draftFilterKey, field, choice.value))}
    />
  );
});

/** The control of one field in the filters of a list. Ranges have none. */
export function Filter(props: FilterProps) {
  switch (props.field.filterType) {
    case CategoryFieldFilterType.SINGLE_CHOICE:
    case CategoryFieldFilterType.MULTIPLE_CHOICES:
      return (
        <FilterContainer>
          <OneLevelHierarchicalFilter {...props} />
        </FilterContainer>
      );
    case CategoryFieldFilterType.SINGLE_CHOICE_INLINE:
      return (
        <FilterContainer title={props.field.name}>
          <SingleChoiceFilter {...props} />
        </FilterContainer>
      );
    default:
      return null;
  }
}
