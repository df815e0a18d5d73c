import { _, type CategoryRefineAction, type DraftFiltersType } from "src/core";
import type { Category } from "src/domain";
import { FilterRow } from "src/generic/rows";
import { useNavigateToParentCategories } from "src/navigation";
import { type TrackedEvent, useTrackedCallback } from "src/tracking";
import { FilterContainer } from "../../components/FilterContainer";
import { useDraftFilterValue } from "../hooks";

interface DraftCategoryFilterProps {
  draftFilterKey: DraftFiltersType;
  /** What a choice in the category picker leads to. */
  refineAction: CategoryRefineAction;
  pressed: TrackedEvent;
  hidesTopLevel: boolean;
}

/** Shows the chosen category, and opens the picker for another. */
export function DraftCategoryFilter({
  draftFilterKey,
  refineAction,
  pressed,
  hidesTopLevel,
}: DraftCategoryFilterProps) {
  const category = useDraftFilterValue<Category>("category", draftFilterKey);
  const openPicker = useNavigateToParentCategories(refineAction, pressed.parameters, hidesTopLevel);
  return (
    <FilterContainer>
      <FilterRow
        title={_("Category")}
        text={category?.displayName ?? _("No category selected")}
        onPress={useTrackedCallback(openPicker, pressed)}
      />
    </FilterContainer>
  );
}
