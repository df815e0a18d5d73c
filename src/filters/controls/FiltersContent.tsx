import { memo } from "react";
import { View } from "react-native";
import { useDispatch } from "react-redux";
import { useIsVerificationSortingEnabled } from "src/api";
import { _, addTestID, useKeyboardHideHandler, useSelector } from "src/core";
import { AdExtraFieldsKeys, PriceType } from "src/domain";
import { ToggleListItem } from "src/generic";
import { Text } from "src/kit";
import {
  EXCLUDE_PRICE_TYPE_SORT_OPTIONS,
  mostRelevantOption,
  SortOptionKey,
  useSearchSortOption,
  verifiedAccountFirstOption,
} from "src/search/engine";
import { changeSortingFromFiltersAction } from "src/search/sort/actions";
import { MakeModelFilter } from "../makeModel/MakeModelFilter";
import { selectMakeModelFields, selectSearchedFilterFields } from "../selectors";
import { Filter } from "./Filter";
import type { FieldFilterProps } from "./useFieldFilter";

/** Never offers the fixed price, and nothing while the results are sorted by price. */
function PriceTypeFilter({ field }: FieldFilterProps) {
  const isSortedByPrice = EXCLUDE_PRICE_TYPE_SORT_OPTIONS.includes(useSearchSortOption()?.key ?? "");
  const choices = field.choices.filter(({ value }) => value !== PriceType.FIXED_PRICE);
  return isSortedByPrice || choices.length === 0 ? null : <Filter field={{ ...field, choices }} />;
}

function VerifiedUserFilter() {
  const dispatch = useDispatch();
  const isOn = useSearchSortOption()?.key === SortOptionKey.VERIFIED_ACCOUNT_FIRST;
  const toggle = () =>
    dispatch(changeSortingFromFiltersAction(isOn ? mostRelevantOption : verifiedAccountFirstOption));
  return (
    <View {...addTestID("toggleFilter")}>
      <ToggleListItem
        title={<Text category="s1">{_("Show Verified Accounts first")}</Text>}
        active={isOn}
        onPress={toggle}
      />
    </View>
  );
}

/** Have controls of their own. */
const WITHOUT_MAKE_MODEL: readonly string[] = ["location"];
const WITH_MAKE_MODEL: readonly string[] = [
  ...WITHOUT_MAKE_MODEL,
  AdExtraFieldsKeys.MAKE,
  AdExtraFieldsKeys.MODEL,
];

/** The controls of the searched category's fields. */
export const FiltersContent = memo(function FiltersContent() {
  useKeyboardHideHandler();
  const makeModel = useSelector(selectMakeModelFields);
  const skipped = makeModel ? WITH_MAKE_MODEL : WITHOUT_MAKE_MODEL;
  const fields = useSelector(selectSearchedFilterFields).filter(
    ({ attribute }) => !skipped.includes(attribute),
  );
  return (
    <>
      {makeModel && <MakeModelFilter {...makeModel} />}
      {fields.map((field) =>
        field.attribute === AdExtraFieldsKeys.PRICE_TYPE ? (
          <PriceTypeFilter key={field.attribute} field={field} />
        ) : (
          <Filter key={field.attribute} field={field} />
        ),
      )}
      {useIsVerificationSortingEnabled() && <VerifiedUserFilter />}
    </>
  );
});
