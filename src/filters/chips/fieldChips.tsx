import { useLocalizedBrandingCurrency, useSelector } from "src/core";
import {
  AdExtraFieldsKeys,
  type CategoryField,
  CategoryFieldFilterType,
  CategoryFieldUtils,
  type RangeValue,
} from "src/domain";
import { MainRoutes, ModalRoutes, useNavigateToSearch, useNavigation } from "src/navigation";
import { useRefinedSearch } from "src/search";
import { useTrackFilterChange } from "src/tracking";
import { useHierarchicalFilterDisplayValue } from "../choices";
import { RemovableChip } from "../components/RemovableChip";
import { NO_MAKE_AND_MODEL } from "../constants";
import { describeSelection, type FieldFilterProps } from "../controls/useFieldFilter";
import { useMakeModelOptions, useOpenMakeQuickFilter } from "../makeModel/hooks";
import { describeMileageRange, describePriceRange, describeYearRange } from "../rangeTexts";
import { selectMakeModelFields, selectSearchedFilterFields } from "../selectors";
import { useExistingCategoryFieldFilterValue } from "../state";
import type { MakeModelFields } from "../types";
import { isRange, toChosenValues, toFieldValue } from "../values";

function useRemoveField({ attribute }: CategoryField): () => void {
  const refineSearch = useRefinedSearch();
  return () => refineSearch({ page: 1, extraFields: { [attribute]: null } });
}

function MakeModelChip(fields: MakeModelFields) {
  const { selectedMake, displayValue } = useMakeModelOptions(fields);
  const refineSearch = useRefinedSearch();
  const openList = useOpenMakeQuickFilter(fields);
  return selectedMake ? (
    <RemovableChip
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
    <RemovableChip testID="makeChip" text={text} onPress={openList} onRemove={remove} />
  ) : null;
}

function RangeChip({ field, describe }: FieldFilterProps & { describe: (range: RangeValue) => string }) {
  const navigation = useNavigation();
  const remove = useRemoveField(field);
  const value = useExistingCategoryFieldFilterValue(field.attribute);
  return field.filterType === CategoryFieldFilterType.RANGE && isRange(value) ? (
    <RemovableChip
      testID={`${field.attribute}Chip`}
      text={describe(value)}
      onPress={() => navigation.navigate(ModalRoutes.QUICK_RANGE_FILTER, { field })}
      onRemove={remove}
    />
  ) : null;
}

/** The fields that have a chip of their own. */
export function FieldChips() {
  const currency = useLocalizedBrandingCurrency();
  const fields = useSelector(selectSearchedFilterFields);
  const makeModel = useSelector(selectMakeModelFields);
  const fieldOf = (attribute: string) => fields.find((field) => field.attribute === attribute);
  const make = fieldOf(AdExtraFieldsKeys.MAKE);
  const ranges = [
    [fieldOf(AdExtraFieldsKeys.PRICE), (range: RangeValue) => describePriceRange(range, currency)],
    [fieldOf(AdExtraFieldsKeys.YEAR), describeYearRange],
    [fieldOf(AdExtraFieldsKeys.MILEAGE), describeMileageRange],
  ] as const;
  return (
    <>
      {makeModel ? <MakeModelChip {...makeModel} /> : make && <MakeChip field={make} />}
      {ranges.map(
        ([field, describe]) => field && <RangeChip key={field.attribute} field={field} describe={describe} />,
      )}
    </>
  );
}
