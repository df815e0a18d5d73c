import { BRANDING, FACEBOOK_CONFIG, Language } from "src/core";
import type { SchemeHosts } from "./types";

/** Longer than any page of the site; whatever exceeds it was not made to be opened. */
const LONGEST_LINK = 10_000;

const DEFERRED_LINK = "target_url";

/** An advertisement on Facebook carries the link that it stands for. */
function readDeferredLink(link: string): string {
  if (!link.includes(DEFERRED_LINK) || !link.includes(`fb${FACEBOOK_CONFIG.appID}`)) {
    return link;
  }
  return decodeURIComponent(link.split(`${DEFERRED_LINK}=`)[1] ?? "") || link;
}

const languageSegments = Object.values(Language).map((code) => new RegExp(`/${code}(?:/|$|(?=[?#]))`));

function trimSlashes(text: string): string {
  let start = 0;
  let end = text.length;
  while (text[start] === "/") {
    start += 1;
  }
  while (end > start && text[end - 1] === "/") {
    end -= 1;
  }
  return text.slice(start, end);
}

/** Reads web links and links of the app's own schemes alike. */
export const LinkingUtils = {
  buildURL(link: string): URL {
    if (link.length > LONGEST_LINK) {
      throw new Error(`A link of ${link.length} characters is too long`);
    }
    const address = readDeferredLink(link);
    for (const candidate of [address, `https://${address}`]) {
      try {
        return new URL(candidate);
      } catch {
        // A link may lack its scheme.
      }
    }
    throw new Error(`Cannot build url for link ${address}`);
  },

  isUniversalLink: ({ protocol }: URL): boolean => /^https?:/i.test(protocol),

  getPathFromUniversalLink: ({ pathname, search }: URL): string => LinkingUtils.cleanPath(pathname + search),

  /** The first segment of an app link stands where a web link has its host. */
  getPathFromDeepLink: ({ hostname, pathname, search }: URL): string =>
    LinkingUtils.cleanPath(hostname + pathname + search),

  getPathFromLink: (url: URL): string =>
    LinkingUtils.isUniversalLink(url)
      ? LinkingUtils.getPathFromUniversalLink(url)
      : LinkingUtils.getPathFromDeepLink(url),

  getHostFromUniversalLink: ({ hostname }: URL): string => hostname,

  getHostFromDeepLink({ protocol }: URL, schemeHosts: SchemeHosts = {}): string {
    const scheme = protocol.slice(0, -1);
    const host = Object.hasOwn(schemeHosts, scheme) ? schemeHosts[scheme] : undefined;
    if (!host) {
      throw new Error(`App scheme ${scheme} is not handled.`);
    }
    return host;
  },

  getHostFromLink: (url: URL, schemeHosts?: SchemeHosts): string =>
    LinkingUtils.isUniversalLink(url)
      ? LinkingUtils.getHostFromUniversalLink(url)
      : LinkingUtils.getHostFromDeepLink(url, schemeHosts),

  /** The page of the site that a link stands for; the site itself may run without encryption on a test machine. */
  buildUniversalLink(url: URL, schemeHosts?: SchemeHosts): string {
    const host = LinkingUtils.getHostFromLink(url, schemeHosts);
    const site = new URL(BRANDING.canonicalUrl);
    const origin = host === site.hostname ? site.origin : `https://${host}`;
    return origin + LinkingUtils.getPathFromLink(url);
  },

  /** Escapes of reserved characters stay. Throws on a malformed escape. */
  cleanPath(text: string): string {
    const [path = ""] = trimSlashes(text).split("&gcm_webUrl");
    return decodeURI(`/${path}`);
  },

  removeLanguageFromURL: (path: string): string =>
    languageSegments.reduce((rest, segment) => rest.replace(segment, "/"), path),
} as const;
