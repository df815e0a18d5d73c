import { _ } from "src/core";
import { Toast } from "src/generic";

export function showNoCloseLocationToast(): void {
  Toast.show({
    type: "error",
    text1: _("Oops!"),
    text2: _("We are not able to find a location close to you."),
    visibilityTime: 6000,
  });
}

export function showLocationsFailureToast(): void {
  Toast.show({
    type: "error",
    text2: _("There was a problem loading the {subtitle}", { subtitle: _("locations") }),
  });
}
