export { AutoCompleteList, type AutoCompleteListProps } from "./AutoCompleteList";
export { appendOrRemoveChoice, type SelectionRules } from "./appendOrRemoveChoice";
export { FilterRow, type FilterRowProps } from "./FilterRow";
export { renderArrowRight } from "./renderArrowRight";
export { SelectedListItem, type SelectedListItemProps } from "./SelectedListItem";
export {
  RadioListItem,
  type RadioListItemProps,
  SingleSelectionList,
  type SingleSelectionListProps,
} from "./SingleSelectionList";
export {
  HierarchicalSelectionRow,
  type HierarchicalSelectionRowProps,
  SingleChoiceSelectionRow,
  type SingleChoiceSelectionRowProps,
} from "./selectionRows";
export { TinyDivider } from "./TinyDivider";
export type { Choice, ChoiceValue } from "./types";
