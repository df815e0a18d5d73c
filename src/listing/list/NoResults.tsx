import { useEnableAutomaticRadiusSlots } from "src/api";
import { _, addTestID } from "src/core";
import { ExpandYourSearch } from "src/filters";
import { GraphicWithTitleAndMessage } from "src/generic";
import { Icons } from "src/theme";

export function NoResults() {
  const widensByItself = useEnableAutomaticRadiusSlots();
  return (
    <GraphicWithTitleAndMessage
      {...addTestID("noResults")}
      image={Icons.NO_RESULTS}
      title={_("Oops...we didn't find anything that matches this search")}
      message={_(
        "Try to search for something more general, change the filters or check for spelling mistakes",
      )}
    >
      {!widensByItself && <ExpandYourSearch />}
    </GraphicWithTitleAndMessage>
  );
}
