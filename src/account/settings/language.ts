import { _, BRANDING, useSetLanguage } from "src/core";
import { tellNotSaved } from "src/generic/toast";
import { EventName, type TrackedEvent, useTrackEvent } from "src/tracking";

const switchEvent: TrackedEvent = { event: EventName.USER_LANGUAGE_SWITCH };

/** The language that the account's tab offers in place of the current one. */
export function getOtherLanguage(language: string): string | null {
  const [first, second] = BRANDING.availableLanguages;
  if (first === undefined || second === undefined) {
    return null;
  }
  return language === first ? second : first;
}

/** The app restarts in the language a moment later. */
export function useSwitchLanguage(): (language: string) => Promise<void> {
  const setLanguage = useSetLanguage();
  const track = useTrackEvent(switchEvent);
  return async (language) => {
    track({ language });
    if (!(await setLanguage(language))) {
      tellNotSaved(_("The language could not be changed"));
    }
  };
}
