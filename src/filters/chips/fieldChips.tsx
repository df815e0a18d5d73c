import { useLocalizedBrandingCurrency, useSelector } from "src/core";
import { AdExtraFieldsKeys, type CategoryField, CategoryFieldUtils, type RangeValue } from "src/domain";
import { MainRoutes, ModalRoutes, useNavigateToSearch, useNavigation } from "src/navigation";
import { useRefinedSearch } from "src/search";
import { useTrackFilterChange } from "src/tracking";
import { useHierarchicalFilterDisplayValue } from "../choices";
import { NO_MAKE_AND_MODEL } from "../constants";
import { describeSelection, type FieldFilterProps } from "../controls/useFieldFilter";
import { useMakeModelOptions, useOpenMakeQuickFilter } from "../makeModel/hooks";
import { describeMileageRange, describePriceRange, describeYearRange } from "../rangeTexts";
import { selectFieldsWithChip, selectMakeModelFields } from "../selectors";
import { useExistingCategoryFieldFilterValue } from "../state";
import type { MakeModelFields } from "../types";
import { isRange, toChosenValues, toFieldValue } from "../values";
import { SearchChip } from "./SearchChip";

function useRemoveField({ attribute }: CategoryField): () => void {
  const refineSearch = useRefinedSearch();
  return () => refineSearch({ page: 1, extraFields: { [attribute]: null } });
}

function MakeModelChip(fields: MakeModelFields) {
  const { selectedMake, displayValue } = useMakeModelOptions(fields);
  const refineSearch = useRefinedSearch();
  const openList = useOpenMakeQuickFilter(fields);
  return selectedMake ? (
    <SearchChip
      testID="makeModelChip"
      text={displayValue}
      onPress={openList}
      onRemove={() => refineSearch({ page: 1, extraFields: NO_MAKE_AND_MODEL })}
    />
  ) : null;
}

/** For a make without models. */
function MakeChip({ field }: FieldFilterProps) {
  const navigation = useNavigation();
  const search = useNavigateToSearch();
  const track = useTrackFilterChange();
  const remove = useRemoveField(field);
  const chosen = toChosenValues(useExistingCategoryFieldFilterValue(field.attribute));
  const text = useHierarchicalFilterDisplayValue(field.choices, chosen);
  const openList = () =>
    navigation.navigate(MainRoutes.AUTOCOMPLETE_LIST_SCREEN, {
      title: field.name,
      choices: field.choices,
      selectedValues: chosen,
      singleChoice: CategoryFieldUtils.isSingleChoiceField(field),
      showAllOptions: true,
      allowEmptySelection: true,
      onSubmit: (values) => {
        track({ value: describeSelection(values), name: field.name });
        search({ extraFields: { [field.attribute]: toFieldValue(field, values) } });
      },
    });
  return chosen.length > 0 ? (
    <SearchChip testID="makeChip" text={text} onPress={openList} onRemove={remove} />
  ) : null;
}

function describeRange(attribute: string, range: RangeValue, currency: string): string {
  switch (attribute) {
    case AdExtraFieldsKeys.YEAR:
      return describeYearRange(range);
    case AdExtraFieldsKeys.MILEAGE:
      return describeMileageRange(range);
    default:
      return describePriceRange(range, currency);
  }
}

function RangeChip({ field }: FieldFilterProps) {
  const navigation = useNavigation();
  const currency = useLocalizedBrandingCurrency();
  const remove = useRemoveField(field);
  const value = useExistingCategoryFieldFilterValue(field.attribute);
  return isRange(value) ? (
    <SearchChip
      testID={`${field.attribute}Chip`}
      text={describeRange(field.attribute, value, currency)}
      onPress={() => navigation.navigate(ModalRoutes.QUICK_RANGE_FILTER, { field })}
      onRemove={remove}
    />
  ) : null;
}

/** The fields that have a chip of their own. */
export function FieldChips() {
  const { make, ranges } = useSelector(selectFieldsWithChip);
  const makeModel = useSelector(selectMakeModelFields);
  return (
    <>
      {makeModel ? <MakeModelChip {...makeModel} /> : make && <MakeChip field={make} />}
      {ranges.map((field) => (
        <RangeChip key={field.attribute} field={field} />
      ))}
    </>
  );
}
