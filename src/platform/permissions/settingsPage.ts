import { openDialog } from "../browser/dialog.ts";
import { controls, simulation } from "../browser/simulation.ts";
import type { ControlledPermission } from "../controls.ts";
import { type SettingsTexts, settingsTexts } from "./settingsTexts.ts";
import type { PermissionStatus } from "./types.ts";

const shownPermissions = ["camera", "microphone", "photos", "location", "notifications"] as const;
const choices = ["browser", "granted", "blocked"] as const;

function readChoice(permission: ControlledPermission): (typeof choices)[number] {
  const status = simulation.settings.get().permissions[permission];
  if (status === undefined) {
    return "browser";
  }
  return status === "granted" || status === "limited" ? "granted" : "blocked";
}

function createRow(permission: (typeof shownPermissions)[number], texts: SettingsTexts): HTMLElement {
  const row = document.createElement("label");
  const select = document.createElement("select");
  select.append(...choices.map((choice) => new Option(texts[choice], choice)));
  select.value = readChoice(permission);
  select.addEventListener("change", () => {
    const status = select.value === "browser" ? null : (select.value as PermissionStatus);
    controls.setPermission(permission, status);
  });
  row.append(texts.names[permission], select);
  return row;
}

/** Stands for the page of the phone's settings: a page cannot open the browser's own. Ends when the person comes back. */
export function openSettingsPage(): Promise<void> {
  const texts = settingsTexts();
  const body = document.createElement("div");
  body.className = "device-settings";
  body.append(...shownPermissions.map((permission) => createRow(permission, texts)));
  return new Promise((resolve) => {
    openDialog({
      title: texts.title,
      message: texts.hint,
      body,
      actions: [{ text: texts.done, onPress: resolve }],
      onDismiss: resolve,
    });
  });
}
