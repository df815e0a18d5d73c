import { _ } from "src/core";
import { BackHeader, Circle, Map as LocationMap, Marker, Screen } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";

/** One place: as an area when it has a radius, else as a point. */
export default function MapScreen() {
  const { location, radius, title = _("Map") } = useRouteParams(MainRoutes.MAP);
  return (
    <Screen header={<BackHeader title={title} />}>
      <LocationMap centerCoordinates={location}>
        {location &&
          (radius ? <Circle coordinates={location} radius={radius} /> : <Marker coordinates={location} />)}
      </LocationMap>
    </Screen>
  );
}
