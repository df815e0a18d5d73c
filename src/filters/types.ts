import type { ServedCategoryField } from "src/categories/types";
import type { DraftFiltersType, DraftSearchFiltersType } from "src/core";
import type { Category, CategoryField, SearchFieldValue } from "src/domain";
import type { Choice, ChoiceValue, SingleSelectionListProps } from "src/generic";
import type { MainRoutes, ModalRoutes } from "src/navigation/constants";

/** What a search asks of one field; nothing or null when it asks nothing. */
export type FieldValue = SearchFieldValue | undefined;

export interface MakeModelFields {
  makeField: CategoryField;
  /** With the models of every make. */
  modelField: ServedCategoryField;
}

export interface AutocompleteListParams {
  title: string;
  choices: readonly Choice[];
  /** Receives the chosen values and leaves the screen. */
  onSubmit: (values: ChoiceValue[]) => void;
  selectedValues?: readonly ChoiceValue[];
  /** A press answers at once. */
  singleChoice?: boolean;
  /** Offers "Any", which an empty selection then means. */
  showAllOptions?: boolean;
  allowEmptySelection?: boolean;
  /** A back button in place of the close button. */
  canGoBack?: boolean;
  placeholder?: string;
  shouldRenderIcons?: boolean;
}

interface CalendarFilterParams {
  title: string;
  draftFilterKey: DraftFiltersType;
  /** Holds the range in the draft. */
  attribute: string;
}

export interface FacetedChoicesParams {
  title: string;
  field: Pick<CategoryField, "attribute" | "name" | "choices">;
  /** Receives the pressed choice and leaves the screen. */
  onPress: (choice: Choice) => void;
  showFacetsCount?: boolean;
  /** Whether all choices together can be chosen; they can when left out. */
  showAllChoice?: boolean;
  /** Called when the screen is left without a stack reset, such as the one that opens results. */
  onDismiss?: () => void;
}

interface SingleChoiceSelectionParams extends SingleSelectionListProps {
  title: string;
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.AUTOCOMPLETE_LIST_SCREEN]: AutocompleteListParams;
    [MainRoutes.CALENDAR_FILTER_SCREEN]: CalendarFilterParams;
    [MainRoutes.FACETED_CHOICES_SCREEN]: FacetedChoicesParams;
    [MainRoutes.MAKE_MODEL_QUICK_FILTER]: FacetedChoicesParams;
    [ModalRoutes.QUICK_RANGE_FILTER]: { field: CategoryField };
    [ModalRoutes.PROPERTIES_TYPE_MODAL]: {
      categories: readonly Category[];
      draftFiltersKey: DraftSearchFiltersType;
    };
    [MainRoutes.SINGLE_SELECTION_LIST_SCREEN]: SingleChoiceSelectionParams;
  }
}
