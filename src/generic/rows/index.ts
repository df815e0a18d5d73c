export { AutoCompleteList } from "./AutoCompleteList";
export { appendOrRemoveChoice } from "./appendOrRemoveChoice";
export { FilterRow } from "./FilterRow";
export { OptionList, OptionListItem, type OptionRow } from "./OptionList";
export { RowEndButton } from "./RowEndButton";
export { renderArrowRight } from "./renderArrowRight";
export { SelectedListItem } from "./SelectedListItem";
export { RadioListItem, SingleSelectionList, type SingleSelectionListProps } from "./SingleSelectionList";
export {
  HierarchicalSelectionRow,
  type HierarchicalSelectionRowProps,
  SingleChoiceSelectionRow,
} from "./selectionRows";
export { TinyDivider } from "./TinyDivider";
export type { Choice, ChoiceValue } from "./types";
