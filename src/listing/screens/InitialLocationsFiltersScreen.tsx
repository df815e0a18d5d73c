import { useState } from "react";
import { StyleSheet } from "react-native";
import { _, LocationRefineAction } from "src/core";
import { CloseHeader, Screen } from "src/generic";
import { SuggestionArea } from "src/kit";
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
      <SuggestionArea style={styles.area}>
        <LocationSearchBar onChangeText={setInput} onChangeFocus={trackFocus} />
        <LocationsList
          input={input}
          trackingParameters={firstLocationTracking}
          refinementAction={LocationRefineAction.REFINE_AND_GO_TO_EXPLORE}
        />
      </SuggestionArea>
    </Screen>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
