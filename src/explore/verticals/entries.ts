import { useMemo } from "react";
import { _ } from "src/core";
import { CategorySlug } from "src/domain";
import { MainRoutes, useNavigation } from "src/navigation";
import { Icons } from "src/theme";
import type { VerticalEntry } from "../types";

const MOTORS_ROUTES = [
  MainRoutes.KIVO_MOTORS_USED,
  MainRoutes.KIVO_MOTORS_NEW,
  MainRoutes.KIVO_MOTORS_BOOK_INSPECTION,
  MainRoutes.KIVO_MOTORS_CAR_COMPARISON,
  MainRoutes.KIVO_MOTORS_REVIEWS,
  MainRoutes.KIVO_MOTORS_AUCTION_SHEET,
  MainRoutes.KIVO_MOTORS_CAR_INSURANCE_LANDING,
  MainRoutes.KIVO_MOTORS_CAR_FINANCE_LANDING,
  MainRoutes.KIVO_MOTORS_CAR_TYRE_LANDING,
  MainRoutes.KIVO_MOTORS_MOTORS_BATTERY_LANDING,
  MainRoutes.KIVO_MOTORS_MOTORS_OIL_LANDING,
];

export function useCarVerticalEntry(): VerticalEntry {
  const navigation = useNavigation();
  return {
    title: _("Autos"),
    iconName: Icons.CARS_VERTICALS,
    routeNames: [MainRoutes.SELL_VEHICLE_VERTICAL],
    onPress: () => navigation.navigate(MainRoutes.SELL_VEHICLE_VERTICAL),
  };
}

export function usePropertiesVerticalEntry(): VerticalEntry {
  const navigation = useNavigation();
  return {
    title: _("Properties"),
    iconName: Icons.PROPERTIES_VERTICALS,
    routeNames: [MainRoutes.PROPERTY_VERTICAL_HOME],
    onPress: () =>
      navigation.navigate(MainRoutes.PROPERTY_VERTICAL_HOME, { categorySlug: CategorySlug.PROPERTIES }),
  };
}

/** For editions that have the motors screens. */
export function useMotorsVerticalEntry(): VerticalEntry {
  const navigation = useNavigation();
  return useMemo(
    () => ({
      title: _("Motors"),
      iconName: Icons.MOTORS_VERTICAL,
      routeNames: MOTORS_ROUTES,
      onPress: () => navigation.navigate(MainRoutes.KIVO_MOTORS_VERTICAL),
    }),
    [navigation],
  );
}
