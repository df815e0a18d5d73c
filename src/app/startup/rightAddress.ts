import { _, BRANDING, ErrorTracker } from "src/core";
import { alerts } from "src/platform/alerts";
import { links } from "src/platform/links";

/** On another host than the site's the browser keeps no session, so that nobody could sign in or pay. */
export function tellRightAddress(): void {
  const { canonicalUrl } = BRANDING;
  ErrorTracker.captureMessage(`The app is served elsewhere than at ${canonicalUrl}`);
  alerts.alert(
    _("You can't sign in at this address"),
    _("Please go to {address}.", { address: canonicalUrl }),
    [
      { text: _("Open"), onPress: () => void links.open(canonicalUrl).catch(ErrorTracker.captureException) },
      { text: _("Cancel"), style: "cancel" },
    ],
  );
}
