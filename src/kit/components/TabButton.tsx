import { Touchable } from "../primitives/Touchable";
import type { TouchableProps } from "../types";

interface TabButtonProps extends Omit<TouchableProps, "role" | "onPress"> {
  selected: boolean;
  onSelect?: () => void;
}

/** What every kind of tab stands on. Tab reaches the selected one, the arrow keys the others. */
export function TabButton({ selected, onSelect, ...props }: TabButtonProps) {
  return (
    <Touchable
      focusInside
      {...props}
      role="tab"
      aria-selected={selected}
      tabIndex={selected ? 0 : -1}
      onPress={onSelect}
    />
  );
}
