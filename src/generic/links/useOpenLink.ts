import { useCallback } from "react";
import { _ } from "src/core";
import { alerts } from "src/platform/alerts";
import { links } from "src/platform/links";

const OK = "OK";

/** Opens an address outside the app, or says that nothing can. */
export async function openLink(url: string): Promise<void> {
  try {
    await links.open(url);
  } catch {
    alerts.alert(
      _("Cannot open link"),
      _("You do not have a browser configured or installed."),
      [{ text: OK }],
      { cancelable: false },
    );
  }
}

export const useOpenLink = (url: string): (() => Promise<void>) => useCallback(() => openLink(url), [url]);
