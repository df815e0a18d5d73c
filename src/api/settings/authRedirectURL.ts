import { BRANDING, omitAuthFromURL } from "src/core";
import type { SocialIdentityProvider } from "src/domain";
import type { EditionSettings } from "./types";

/** Where a sign-in provider sends the person back to. */
export function getAuthRedirectURL(
  settings?: EditionSettings | null,
  provider?: SocialIdentityProvider | null,
): string {
  const ownAddress = provider && settings?.authRedirectURL?.[provider];
  return ownAddress || omitAuthFromURL(`${BRANDING.canonicalUrl}/loginCallback`);
}
