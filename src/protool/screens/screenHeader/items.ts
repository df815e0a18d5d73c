import { _ } from "src/core";
import { type ProtoolRoute, ProtoolRoutes } from "src/navigation";
import { type IconName, Icons } from "src/theme";

export interface MenuItem {
  title: string;
  icon: IconName;
  iconSelected: IconName;
  route: ProtoolRoute;
  testID: string;
}

/** The sections that a user with these roles may open. */
export function getItemsConfig(isAdmin: boolean, paysWithCredits: boolean): MenuItem[] {
  const items: (MenuItem | false)[] = [
    {
      title: _("Dashboard"),
      icon: Icons.DASHBOARD_OUTLINE,
      iconSelected: Icons.DASHBOARD_FILLED,
      route: ProtoolRoutes.DASHBOARD,
      testID: "dashboard",
    },
    {
      title: isAdmin ? _("Agency Ads") : _("My Ads"),
      icon: Icons.LIST_OUTLINE,
      iconSelected: Icons.LIST_FILLED,
      route: ProtoolRoutes.ADS,
      testID: "myAds",
    },
    {
      title: _("Leads"),
      icon: Icons.LEADS_OUTLINE,
      iconSelected: Icons.LEADS_FILLED,
      route: ProtoolRoutes.LEADS,
      testID: "leads",
    },
    paysWithCredits && {
      title: _("Credit info"),
      icon: Icons.CREDITS_OUTLINE,
      iconSelected: Icons.CREDITS_FILLED,
      route: ProtoolRoutes.CREDITS,
      testID: "credits",
    },
    isAdmin &&
      !paysWithCredits && {
        title: _("Packages"),
        icon: Icons.PACKAGES_OUTLINE,
        iconSelected: Icons.PACKAGES_FILLED,
        route: ProtoolRoutes.PACKAGES,
        testID: "packages",
      },
    isAdmin && {
      title: _("Agents"),
      icon: Icons.AGENTS_OUTLINE,
      iconSelected: Icons.AGENTS_FILED,
      route: ProtoolRoutes.AGENTS,
      testID: "agents",
    },
  ];
  return items.filter((item) => item !== false);
}
