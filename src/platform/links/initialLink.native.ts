import { Linking } from "react-native";
import { storage } from "../storage";

const FOLLOWED_KEY = "device/followedLink";
const NEXT_KEY = "device/nextLink";

/**
 * The link that was opened before the app listened. When a push had started an iPhone's app unseen, nothing else names the link that
 * opens it.
 */
let openedEarly: string | undefined;
const earlyLinks = Linking.addEventListener("url", ({ url }) => {
  openedEarly = url;
});

/** To be called when the app begins to follow opened links itself. */
export const endEarlyLinks = (): void => earlyLinks.remove();

let taken: string | null | undefined;

/** Makes the next start follow this link, in place of the system's. */
export const followAtNextStart = (url: string): Promise<void> => storage.setItem(NEXT_KEY, url);

async function takeNextLink(): Promise<string | null> {
  const url = await storage.getItem(NEXT_KEY);
  if (url) {
    await storage.removeItem(NEXT_KEY);
  }
  return url;
}

/** The link that started the app, once. The system still names it after a restart. */
export async function takeInitialLink(): Promise<string | null> {
  if (taken !== undefined) {
    return null;
  }
  taken = null;
  const url = (await takeNextLink()) ?? openedEarly ?? (await Linking.getInitialURL());
  const wasFollowed = url !== null && (await storage.getItem(FOLLOWED_KEY)) === url;
  await storage.removeItem(FOLLOWED_KEY);
  taken = url;
  return wasFollowed ? null : url;
}

/** Keeps a link that was already followed from being followed again after a restart. */
export async function forgetConsumedLink(): Promise<void> {
  if (taken) {
    await storage.setItem(FOLLOWED_KEY, taken);
  }
}
