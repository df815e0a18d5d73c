import { memo } from "react";
import { joinList, useI18n } from "src/core";
import { type CategoryField, type CategoryFieldChoice, CategoryFieldUtils } from "src/domain";
import {
  appendOrRemoveChoice,
  type Choice,
  HierarchicalSelectionRow,
  type HierarchicalSelectionRowProps,
  SelectionList,
} from "src/generic";
import { useFilteredChoices, useHierarchicalFilterDisplayValue } from "../choices";
import { toChosenValues, toFieldValue, toSelection } from "../values";
import {
  describeSelection,
  type FieldFilterProps,
  filterMemoisation,
  useFieldFilter,
} from "./useFieldFilter";

function ChoiceChips({ field, singleChoice }: FieldFilterProps & { singleChoice: boolean }) {
  const [value, change] = useFieldFilter(field);
  const choices = [CategoryFieldUtils.createDefaultChoice(useI18n()), ...useFilteredChoices(field.choices)];
  const press = (choice: Choice) => {
    const chosen = toChosenValues(appendOrRemoveChoice(toSelection(value), choice, { singleChoice }));
    if (singleChoice) {
      change(chosen[0] ?? null, String(chosen[0] ?? "any"));
    } else {
      change(chosen, joinList(chosen));
    }
  };
  return <SelectionList choices={choices} selectedValue={toSelection(value)} onChange={press} />;
}

export const SingleChoiceFilter = memo(function SingleChoiceFilter({ field }: FieldFilterProps) {
  return <ChoiceChips field={field} singleChoice />;
}, filterMemoisation);

export const MultipleChoiceFilter = memo(function MultipleChoiceFilter({ field }: FieldFilterProps) {
  return <ChoiceChips field={field} singleChoice={false} />;
}, filterMemoisation);

interface ChoiceRowProps extends Pick<HierarchicalSelectionRowProps, "showAllOptions" | "shouldRenderIcons"> {
  field: CategoryField;
  choices: readonly CategoryFieldChoice[];
}

function ChoiceRow({ field, choices, ...list }: ChoiceRowProps) {
  const [value, change] = useFieldFilter(field);
  return (
    <HierarchicalSelectionRow
      {...list}
      fieldName={field.name}
      choices={useFilteredChoices(choices)}
      displayValue={useHierarchicalFilterDisplayValue(choices, toChosenValues(value))}
      selectedValues={list.showAllOptions ? toSelection(value) : toChosenValues(value)}
      singleChoice={CategoryFieldUtils.isSingleChoiceField(field)}
      allowEmptySelection
      onSubmitPress={(values) => change(toFieldValue(field, values), describeSelection(values))}
    />
  );
}

/** Shows what is chosen and opens the list of choices. */
export const OneLevelHierarchicalFilter = memo(function OneLevelHierarchicalFilter({
  field,
}: FieldFilterProps) {
  return <ChoiceRow field={field} choices={field.choices} showAllOptions />;
}, filterMemoisation);

/** The same for choices that stand under headings. */
export const ChoiceGroupFilter = memo(function ChoiceGroupFilter({ field }: FieldFilterProps) {
  const choices = CategoryFieldUtils.transformChoiceGroupsToAutocomplete(field.choiceGroups);
  return <ChoiceRow field={field} choices={choices} shouldRenderIcons />;
}, filterMemoisation);
