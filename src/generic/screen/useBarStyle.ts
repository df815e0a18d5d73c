import { useNavigationState, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { ModalRoutes } from "src/navigation/constants";
import { type StatusBarStyle, statusBar } from "src/platform/statusBar";

// Beneath all modals but these, the top of the screen stays in sight.
const { ACTIVATE_NOTIFICATIONS, COUNTRY_PICKER, AD_GALLERY_MODAL, CHAT_GALLERY_MODAL, ...others } =
  ModalRoutes;
const modals: readonly string[] = Object.values(others);

/** Whether nothing covers the top of the screen around. */
export function useIsTopInSight(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => {
    const position = routes.findIndex((route) => route.key === key);
    return position !== -1 && routes.slice(position + 1).every(({ name }) => modals.includes(name));
  });
}

/** Gives the device's status bar this style while nothing covers the top of the screen around. */
export function useBarStyle(barStyle: StatusBarStyle): void {
  const isInSight = useIsTopInSight();
  useEffect(() => (isInSight ? statusBar.showBarStyle(barStyle) : undefined), [isInSight, barStyle]);
}
