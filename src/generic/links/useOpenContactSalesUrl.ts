import { useNavigation } from "@react-navigation/native";
import { useMemo } from "react";
import { useContactSalesURL } from "src/api/settings";
import { MainRoutes } from "src/navigation/constants";

/** Opens the page of the sales team, where the current language has one. */
export function useOpenContactSalesUrl(): (() => void) | null {
  const url = useContactSalesURL();
  const navigation = useNavigation();
  return useMemo(
    () => (url ? () => navigation.navigate(MainRoutes.WEB_VIEW, { url }) : null),
    [navigation, url],
  );
}
