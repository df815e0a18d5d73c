import { useState } from "react";
import { _, LocationRefineAction } from "src/core";
import { CloseHeader, Screen } from "src/generic";
import {
  firstLocationTracking,
  LocationSearchBar,
  LocationsList,
  useTrackLocationSearchFocus,
} from "src/locations/refine";

/** Where a new user picks a first place by hand. */
export default function InitialLocationsFiltersScreen() {
  const [input, setInput] = useState<string>();
  const trackFocus = useTrackLocationSearchFocus(input, firstLocationTracking);
  return (
    <Screen edges={[]} header={<CloseHeader title={_("Locations")} />}>
      <LocationSearchBar onChangeText={setInput} onChangeFocus={trackFocus} />
      <LocationsList
        input={input}
        trackingParameters={firstLocationTracking}
        refinementAction={LocationRefineAction.REFINE_AND_GO_TO_EXPLORE}
      />
    </Screen>
  );
}
