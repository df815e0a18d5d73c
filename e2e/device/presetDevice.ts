import type { Page } from "@playwright/test";
import type { DeviceSettings } from "src/platform/controls";

/** Gives the phone these settings before the app starts. Later changes through `window.device` outlast a restart. */
export async function presetDevice(page: Page, settings: Partial<DeviceSettings>): Promise<void> {
  await page.addInitScript((text) => {
    if (!sessionStorage.getItem("device/settings")) {
      sessionStorage.setItem("device/settings", text);
    }
  }, JSON.stringify(settings));
}
