import { memo } from "react";
import { _ } from "src/core";
import { MainRoutes } from "src/navigation/constants";
import { keyboard } from "src/platform/keyboard";
import { FilterRow } from "./FilterRow";
import type { Choice, ChoiceValue } from "./types";
import { useSelectionScreen } from "./useSelectionScreen";

interface SelectionRowProps {
  fieldName: string;
  choices: readonly Choice[];
  displayValue?: string;
  /** The field's name when left out. */
  title?: string;
}

export interface HierarchicalSelectionRowProps extends SelectionRowProps {
  selectedValues?: readonly ChoiceValue[];
  /** Takes the chosen values; null stands for "Any". */
  onSubmitPress: (values: ChoiceValue[]) => void;
  showAllOptions?: boolean;
  singleChoice?: boolean;
  allowEmptySelection?: boolean;
  disabled?: boolean;
  shouldRenderIcons?: boolean;
}

/** Shows what is chosen and opens the list of choices. */
export const HierarchicalSelectionRow = memo(function HierarchicalSelectionRow({
  fieldName,
  displayValue,
  title = fieldName,
  onSubmitPress,
  disabled,
  allowEmptySelection = false,
  shouldRenderIcons = false,
  ...list
}: HierarchicalSelectionRowProps) {
  const openList = useSelectionScreen(MainRoutes.AUTOCOMPLETE_LIST_SCREEN);
  const open = () => {
    keyboard.dismiss();
    openList(
      { ...list, title: _("Choose {fieldName}", { fieldName }), allowEmptySelection, shouldRenderIcons },
      onSubmitPress,
    );
  };
  return <FilterRow title={title} text={displayValue} disabled={disabled} onPress={open} />;
});

interface SingleChoiceSelectionRowProps extends SelectionRowProps {
  selectedValue?: ChoiceValue;
  onChange: (value: ChoiceValue) => void;
}

/** Shows what is chosen and opens the choices as radios. */
export const SingleChoiceSelectionRow = memo(function SingleChoiceSelectionRow({
  fieldName,
  displayValue,
  title = fieldName,
  choices,
  selectedValue,
  onChange,
}: SingleChoiceSelectionRowProps) {
  const openList = useSelectionScreen(MainRoutes.SINGLE_SELECTION_LIST_SCREEN);
  const open = () =>
    openList({ title: _("Choose {fieldName}", { fieldName }), choices, selectedValue }, onChange);
  return <FilterRow title={title} text={displayValue} onPress={open} />;
});
