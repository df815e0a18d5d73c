import { setStringAsync } from "expo-clipboard";
import { Linking, Platform, Share } from "react-native";
import { endEarlyLinks, takeInitialLink } from "./initialLink";
import { classify } from "./schemes.ts";
import type { Links } from "./types.ts";

export type * from "./types.ts";

/** The end of a sign-in reaches Android's app as a link as well. Its page has been waiting for that one. */
const isForSignIn = (url: string) => /^[^?#]*\/loginCallback([?#]|$)/.test(url);

export const links: Links = {
  async getInitialURL() {
    const url = await takeInitialLink();
    return url && isForSignIn(url) ? null : url;
  },
  onOpen(listener) {
    endEarlyLinks();
    const subscription = Linking.addEventListener("url", ({ url }) => {
      if (!isForSignIn(url)) {
        listener(url);
      }
    });
    return () => subscription.remove();
  },
  async open(url) {
    if (classify(url) === "refused") {
      throw new Error(`No app opens this address: ${url.slice(0, 100)}`);
    }
    await Linking.openURL(url);
  },
  async share({ title, url }) {
    // Android shares one text: the link is part of it. An iPhone takes text and link for two things, and "Copy" puts only
    // the text into mails and forms.
    const content = Platform.OS === "android" ? { title, message: `${title}\n${url}` } : { url };
    const result = await Share.share(content, { dialogTitle: title, subject: title });
    const app = "activityType" in result && result.activityType ? result.activityType : undefined;
    return { dismissedAction: result.action === Share.dismissedAction, app };
  },
  async copyText(text) {
    await setStringAsync(text);
  },
};
