import { createFooter, createFullScreenButton, openFullScreen } from "../browser/fullScreen.ts";
import { simulation } from "../browser/simulation.ts";
import { systemTexts } from "../browser/texts.ts";
import type { ConsentPage } from "./types.ts";

const redirectURL = () => `${location.origin}/loginCallback`;

/** Null for a page of another site, and for the browser's own page about a failure. */
function readAddress(frame: HTMLIFrameElement): string | null {
  try {
    return frame.contentWindow?.location.href ?? null;
  } catch {
    return null;
  }
}

/** The page lies in a frame: browsers block a new window that opens long after the press. */
export const consentPage: ConsentPage = {
  redirectURL,
  open: (address) =>
    new Promise((resolve, reject) => {
      if ((simulation.settings.get().connection ?? "online") !== "online") {
        reject(new TypeError("Network request failed"));
        return;
      }
      const frame = document.createElement("iframe");
      frame.src = address;
      frame.title = systemTexts().signIn;
      frame.style.cssText = "flex: 1; border: 0; background: Canvas; color-scheme: light dark";
      const leave = () => {
        close();
        resolve(null);
      };
      // The page may fail and offer no way out itself.
      const footer = createFooter(createFullScreenButton(systemTexts().close, leave));
      const close = openFullScreen(frame.title, [frame, footer], () => resolve(null));
      const leaveOnEscape = ({ key }: KeyboardEvent) => {
        if (key === "Escape") {
          leave();
        }
      };
      frame.addEventListener("load", () => {
        const shown = readAddress(frame);
        if (shown?.startsWith(redirectURL())) {
          close();
          resolve(shown);
        } else if (shown === null && address.startsWith(location.origin)) {
          close();
          reject(new TypeError("Network request failed"));
        }
        if (shown !== null) {
          // Keys that are pressed in the page do not reach the dialog around it.
          frame.contentWindow?.addEventListener("keydown", leaveOnEscape);
        }
        frame.contentWindow?.focus();
      });
    }),
  async hash(text) {
    const bytes = await crypto.subtle.digest("SHA-256", new TextEncoder().encode(text));
    return btoa(String.fromCharCode(...new Uint8Array(bytes)));
  },
};
