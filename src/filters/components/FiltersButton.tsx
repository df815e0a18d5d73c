import { memo } from "react";
import { _, addTestID } from "src/core";
import { type AccessoryProps, Chip, Icon } from "src/kit";
import { Icons } from "src/theme";

const FilterIcon = (props: AccessoryProps) => <Icon {...props} name={Icons.FILLED_FILTER} />;

export const FiltersButton = memo(function FiltersButton({ onPress }: { onPress: () => void }) {
  return (
    <Chip
      {...addTestID("openFiltersButton")}
      size="medium"
      status="info"
      selected
      aria-pressed={undefined}
      accessoryLeft={FilterIcon}
      onPress={() => onPress()}
    >
      {_("Filters")}
    </Chip>
  );
});
