import { useState } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { BackHeader, CloseHeader, Screen } from "src/generic";
import { SuggestionArea } from "src/kit";
import {
  ChildLocationsList,
  CurrentLocationSelector,
  LocationSearchBar,
  LocationsList,
  useTrackLocationSearchFocus,
} from "src/locations/refine";
import { MainRoutes, useRouteParams } from "src/navigation";

/** Picks a place, from all places or from the children of one; the route's action says what the choice leads to. */
export default function LocationFilters() {
  const {
    refineAction,
    defaultValue,
    trackingParams,
    parentName = "",
    locations,
  } = useRouteParams(MainRoutes.LOCATIONS_FILTER);
  const [input, setInput] = useState<string>();
  const trackFocus = useTrackLocationSearchFocus(input, trackingParams);
  const picker = { refinementAction: refineAction, trackingParameters: trackingParams };
  return (
    <Screen
      edges={[]}
      header={parentName ? <BackHeader title={parentName} /> : <CloseHeader title={_("Locations")} />}
    >
      {locations ? (
        <ChildLocationsList
          refinementAction={refineAction}
          trackingParams={trackingParams}
          parentName={parentName}
          locations={locations}
        />
      ) : (
        <SuggestionArea style={styles.area}>
          <LocationSearchBar
            defaultValue={defaultValue ?? ""}
            onChangeText={setInput}
            onChangeFocus={trackFocus}
          />
          <CurrentLocationSelector {...picker} />
          <LocationsList {...picker} input={input} />
        </SuggestionArea>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
