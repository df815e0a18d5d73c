import { type RefObject, useEffect } from "react";
import { findHeading } from "./useScreenFocus";

let appName: string | undefined;

function setTitle(title: string): void {
  document.title = title;
  // On a wide window the app runs in a frame of the page whose title people see.
  if (window.frameElement) {
    window.frameElement.ownerDocument.title = title;
  }
}

/** The page is called by the heading of the screen on top, once that has come. */
export function usePageTitle(stack: RefObject<HTMLElement | null>, screenKey: string | undefined): void {
  useEffect(() => {
    const screens = stack.current;
    if (!screenKey || !screens) {
      return;
    }
    appName ??= document.title;
    setTitle(appName);
    const observer = new MutationObserver(() => name());
    const name = () => {
      const heading = findHeading(screens);
      if (heading?.textContent) {
        // From now on only its own words matter.
        observer.disconnect();
        observer.observe(heading, { subtree: true, childList: true, characterData: true });
        setTitle(`${heading.textContent} – ${appName}`);
      }
    };
    observer.observe(screens, { subtree: true, childList: true });
    name();
    return () => observer.disconnect();
  }, [stack, screenKey]);
}
