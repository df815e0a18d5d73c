import { useNavigationState, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { ModalRoutes } from "src/navigation/constants";
import { type StatusBarStyle, statusBar } from "src/platform/statusBar";

// Beneath all modals but these, the top of the screen stays in sight.
const { ACTIVATE_NOTIFICATIONS, COUNTRY_PICKER, ...others } = ModalRoutes;
const modals: readonly string[] = Object.values(others);

/** Gives the device's status bar this style while nothing covers the top of the screen around. */
export function useBarStyle(barStyle: StatusBarStyle): void {
  const { key } = useRoute();
  const isInSight = useNavigationState(
    ({ routes }) => routes.findLast(({ name }) => !modals.includes(name))?.key === key,
  );
  useEffect(() => (isInSight ? statusBar.showBarStyle(barStyle) : undefined), [isInSight, barStyle]);
}
