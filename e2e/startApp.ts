import type { Page } from "@playwright/test";
import type { EditionSettings } from "src/api/settings";
import type { DeviceSettings } from "src/platform/controls";
import type { RunningSandbox } from "../sandbox/server.ts";
import { type Person, switchFlags } from "../sandbox/testing.ts";
import { presetDevice, presetStorage } from "./device/presetDevice";
import { linkTo } from "./helpers";
import { signIn } from "./signIn";

export interface Look {
  language?: "en" | "ar";
  dark?: boolean;
  /** 0 to 3. */
  fontSize?: number;
  viewport?: { width: number; height: number };
}

/** The three looks in which every screen has to be seen. */
export const LOOKS = {
  english: {},
  arabicDark: { language: "ar", dark: true },
  arabicLargest: { language: "ar", fontSize: 3, viewport: { width: 360, height: 640 } },
} as const satisfies Record<string, Look>;

export interface StartOptions extends Look {
  /** Who is signed in; nobody when absent. */
  as?: Person;
  /** The path of the link that starts the app. */
  link?: string;
  flags?: Record<string, unknown>;
  /** Plain values only: they travel as JSON. */
  settings?: Partial<EditionSettings>;
  device?: Partial<DeviceSettings>;
  platform?: "ios";
}

async function presetLook(page: Page, { language, dark, fontSize, viewport }: Look): Promise<void> {
  await page.emulateMedia({ colorScheme: dark ? "dark" : "light" });
  await presetStorage(page, {
    ...(language && { language: JSON.stringify(language) }),
    ...(fontSize && { userPreferences: JSON.stringify({ fontSizeModifier: fontSize }) }),
  });
  if (viewport) {
    await page.setViewportSize(viewport);
  }
}

/** Opens the app in the page and waits until start-up has chosen the first screen. */
export async function startApp(
  page: Page,
  sandbox: RunningSandbox,
  options: StartOptions = {},
): Promise<Page> {
  const { as, link, flags = {}, settings, device, platform } = options;
  switchFlags(sandbox, flags);
  if (as) {
    await signIn(page, sandbox, as);
  }
  await presetDevice(page, { ...device, ...(settings && { editionSettings: settings }) });
  await presetLook(page, options);
  const query = new URLSearchParams({ ...(link && { link: linkTo(link) }), ...(platform && { platform }) });
  await page.goto(`${sandbox.origin}/?${query}`);
  await page.getByRole("button").or(page.getByRole("tab")).or(page.getByRole("heading")).first().waitFor();
  return page;
}
