import { record, simulation } from "../browser/simulation.ts";
import type { ControlledPermission } from "../controls.ts";
import { askBrowser, readBrowser } from "./browserPermissions.ts";
import { askPerson } from "./prompt.ts";
import { openSettingsPage } from "./settingsPage.ts";
import type { Permission, PermissionStatus, Permissions } from "./types.ts";

export type * from "./types.ts";

const controlled = (permission: ControlledPermission) => simulation.settings.get().permissions[permission];

const read = async (permission: ControlledPermission) => controlled(permission) ?? readBrowser(permission);

async function ask(permission: ControlledPermission): Promise<PermissionStatus> {
  const status = controlled(permission);
  return status === "denied" ? askPerson(permission) : (status ?? askBrowser(permission));
}

export const permissions: Permissions = {
  check: read,
  async checkMultiple<P extends Permission>(asked: readonly P[]) {
    const answers = await Promise.all(asked.map(async (permission) => [permission, await read(permission)]));
    return Object.fromEntries(answers);
  },
  request: ask,
  checkNotifications: () => read("notifications"),
  requestNotifications: () => ask("notifications"),
  async openSettings() {
    record("settings", "permissions");
    await openSettingsPage();
  },
};
