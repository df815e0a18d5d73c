import { memo } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useSelector } from "src/core";
import { AdExtraFieldsKeys, CategoryUtils } from "src/domain";
import { type Choice, ChoiceSelectionRow } from "src/generic";
import { useRefinedSearch } from "src/search";
import { useFilteredChoices } from "../choices";
import { selectSearchedFilterFields } from "../selectors";
import { useCategoryFilterValue, useExistingCategoryFieldFilterValue } from "../state";
import { toExtraFields, toSelection } from "../values";
import type { FieldFilterProps } from "./useFieldFilter";

interface Styled {
  style?: StyleProp<ViewStyle>;
}

/** Searches again with every press. */
export const SegmentedChoiceFilter = memo(function SegmentedChoiceFilter({
  field,
  style,
}: FieldFilterProps & Styled) {
  const refineSearch = useRefinedSearch();
  const choices = useFilteredChoices(field.choices, { shouldAddAllOption: true });
  const values = toSelection(useExistingCategoryFieldFilterValue(field.attribute));
  const selected = field.choices.every(({ value }) => values.includes(value)) ? [null] : values;
  const press = ({ value }: Choice) =>
    refineSearch({ extraFields: toExtraFields(field, selected.includes(value) ? null : value), page: 1 });
  return (
    <ChoiceSelectionRow
      accessibilityLabel={field.name}
      choices={choices}
      selectedValue={selected}
      onChange={press}
      style={style}
    />
  );
});

function SegmentedField({ attribute, style }: Styled & { attribute: string }) {
  const field = useSelector(selectSearchedFilterFields).find((one) => one.attribute === attribute);
  return field ? <SegmentedChoiceFilter field={field} style={style} /> : null;
}

/** New or used, for cars. */
export function ConditionFilter({ style }: Styled) {
  const isCars = CategoryUtils.isOfCarsType(useCategoryFilterValue());
  return isCars ? <SegmentedField attribute={AdExtraFieldsKeys.CONDITION} style={style} /> : null;
}

export const PropertyOwnershipFilter = ({ style }: Styled) => (
  <SegmentedField attribute={AdExtraFieldsKeys.OWNERSHIP} style={style} />
);
