import { Linking } from "react-native";
import { storage } from "../storage";

const FOLLOWED_KEY = "device/followedLink";

let taken: string | null | undefined;

/** The link that started the app, once. The system still names it after a restart. */
export async function takeInitialLink(): Promise<string | null> {
  if (taken !== undefined) {
    return null;
  }
  taken = null;
  const url = await Linking.getInitialURL();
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
