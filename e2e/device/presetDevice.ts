import { randomUUID } from "node:crypto";
import type { Page } from "@playwright/test";
import type { DeviceSettings } from "src/platform/controls";

/** Gives the phone these settings before the app's next start. Later changes through `window.device` outlast a restart. */
export async function presetDevice(page: Page, settings: Partial<DeviceSettings>): Promise<void> {
  await page.addInitScript(
    ({ marker, preset }) => {
      if (window === window.top && !sessionStorage.getItem(marker)) {
        sessionStorage.setItem(marker, "done");
        const before = JSON.parse(sessionStorage.getItem("device/settings") ?? "{}");
        const permissions = { ...before.permissions, ...preset.permissions };
        sessionStorage.setItem("device/settings", JSON.stringify({ ...before, ...preset, permissions }));
      }
    },
    { marker: `preset/${randomUUID()}`, preset: settings },
  );
}

/** Stores these texts on the phone before the app's next start, once. */
export async function presetStorage(page: Page, entries: Record<string, string>): Promise<void> {
  await page.addInitScript(
    ({ marker, preset }) => {
      if (window === window.top && !sessionStorage.getItem(marker)) {
        sessionStorage.setItem(marker, "done");
        for (const [key, text] of Object.entries(preset)) {
          localStorage.setItem(key, text);
        }
      }
    },
    { marker: `preset/${randomUUID()}`, preset: entries },
  );
}
