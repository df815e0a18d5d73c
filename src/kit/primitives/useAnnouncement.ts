import { useEffect } from "react";
import { announcer } from "src/platform/announcer";

/** Tells a screen reader a text that has come up or changed, and that nobody would otherwise look for. */
export function useAnnouncement(text: string | null | undefined | false): void {
  useEffect(() => {
    if (text) {
      announcer.announce(text);
    }
  }, [text]);
}
