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

/** Makes the next start follow this link, in place of the system's. */
export const followAtNextStart = (url: string): Promise<void> => storage.setItem(NEXT_KEY, url);

async function takeStored(key: string): Promise<string | null> {
  const url = await storage.getItem(key);
  if (url) {
    await storage.removeItem(key);
  }
  return url;
}

let isTaken = false;

/** The link that started the app, once. */
export async function takeInitialLink(): Promise<string | null> {
  if (isTaken) {
    return null;
  }
  isTaken = true;
  const followed = await takeStored(FOLLOWED_KEY);
  const next = (await takeStored(NEXT_KEY)) ?? openedEarly;
  if (next) {
    return next;
  }
  const url = await Linking.getInitialURL();
  return url === followed ? null : url;
}

/** The system goes on naming the link that started the app. Keeps that from being followed again after a restart. */
export async function forgetConsumedLink(): Promise<void> {
  const url = isTaken && (await Linking.getInitialURL());
  if (url) {
    await storage.setItem(FOLLOWED_KEY, url);
  }
}
