import { record, simulation } from "../browser/simulation.ts";
import { askBrowser, readBrowser } from "./browserPermissions.ts";
import { openSettingsPage } from "./settingsPage.ts";
import type { Permission, PermissionStatus, Permissions } from "./types.ts";

export type * from "./types.ts";

async function check(permission: Permission): Promise<PermissionStatus> {
  return simulation.settings.get().permissions[permission] ?? readBrowser(permission);
}

export const permissions: Permissions = {
  check,
  async checkMultiple<P extends Permission>(asked: readonly P[]) {
    const answers = await Promise.all(asked.map(async (permission) => [permission, await check(permission)]));
    return Object.fromEntries(answers);
  },
  async request(permission) {
    return simulation.settings.get().permissions[permission] ?? askBrowser(permission);
  },
  async checkNotifications() {
    return simulation.settings.get().permissions.notifications ?? readBrowser("notifications");
  },
  async requestNotifications() {
    return simulation.settings.get().permissions.notifications ?? askBrowser("notifications");
  },
  async openSettings() {
    record("settings", "permissions");
    await openSettingsPage();
  },
};
