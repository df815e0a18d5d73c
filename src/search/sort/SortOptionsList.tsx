import { memo } from "react";
import { ScrollView } from "react-native";
import { useDispatch } from "react-redux";
import { useIsVerificationSortingEnabled } from "src/api";
import { useExtraPriceFieldName } from "src/api/settings";
import { _, addTestID, useI18n, useSelector } from "src/core";
import { type AccessoryProps, arrowKeys, Icon, ListItem } from "src/kit";
import { useIsLocationLoading } from "src/locations";
import {
  createSortOptions,
  getSortOptionLabel,
  SortOptionKey,
  selectSearchKeyword,
  useSearchSortOption,
} from "src/search/engine";
import { Icons } from "src/theme";
import { changeSortingAction, type SortChoice } from "./actions";

const useKeyedSortOptions = () =>
  createSortOptions({
    extraPriceFieldName: useExtraPriceFieldName(),
    withFreeTextQuery: useSelector(selectSearchKeyword) !== undefined,
  });

/** The orders that are offered for the current search. */
export function useSortOptions(): SortChoice[] {
  const i18n = useI18n();
  const offersVerified = useIsVerificationSortingEnabled();
  return Object.values(useKeyedSortOptions())
    .filter(({ key }) => offersVerified || key !== SortOptionKey.VERIFIED_ACCOUNT_FIRST)
    .map((value) => ({ value, label: getSortOptionLabel(i18n, value.key) ?? value.key }));
}

const TickIcon = (props: AccessoryProps) => <Icon {...props} name={Icons.CHECKMARK_OUTLINE} />;

function SortOptionItem({ choice }: { choice: SortChoice }) {
  const dispatch = useDispatch();
  const { key } = choice.value;
  const isSelected = useSearchSortOption()?.key === key;
  const isLocating = useIsLocationLoading() && key === SortOptionKey.CLOSEST_TO_ME;
  return (
    <ListItem
      {...addTestID(`sortOptionItem-${key}`)}
      role="radio"
      aria-checked={isSelected}
      title={isLocating ? _("Loading location") : choice.label}
      disabled={isLocating}
      accessoryRight={isSelected ? TickIcon : undefined}
      onPress={() => dispatch(changeSortingAction(choice))}
    />
  );
}

const arrows = arrowKeys({ among: "radio", axis: "vertical" });

export const SortOptionsList = memo(function SortOptionsList() {
  return (
    <ScrollView {...arrows} role="radiogroup" accessibilityLabel={_("Sort By")}>
      {useSortOptions().map((choice) => (
        <SortOptionItem key={choice.value.key} choice={choice} />
      ))}
    </ScrollView>
  );
});
