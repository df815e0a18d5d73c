import { NEXT_ROW_TIME } from "src/core";
import { FilterChip, type FilterChipProps } from "../components/FilterChip";
import { RemovableChip } from "../components/RemovableChip";

interface SearchChipProps extends Pick<FilterChipProps, "text" | "accessoryRight"> {
  testID: string;
  onPress: () => void;
  onRemove?: () => void;
}

let removedAt = Number.NEGATIVE_INFINITY;

/** When a chip goes, the next one moves under the finger, and whoever taps a cross twice doesn't mean that one. */
const unlessJustMoved = (press: () => void) => () => {
  if (performance.now() - removedAt > NEXT_ROW_TIME) {
    press();
  }
};

/** A chip of the bar above the results. */
export function SearchChip({ onPress, onRemove, ...chip }: SearchChipProps) {
  if (!onRemove) {
    return <FilterChip {...chip} onPress={unlessJustMoved(onPress)} />;
  }
  const remove = () => {
    removedAt = performance.now();
    onRemove();
  };
  return <RemovableChip {...chip} onPress={unlessJustMoved(onPress)} onRemove={unlessJustMoved(remove)} />;
}
