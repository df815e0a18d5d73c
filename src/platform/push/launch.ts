import { httpFetch, withTimeoutSignal } from "../http";
import { serviceAddresses } from "../serviceAddresses";
import type { SentMessage } from "./line.ts";

const PUSH = "push";
const HEADLESS = "headless";
/** The first screen waits for the message. */
const TIME_LIMIT = 5_000;

const readAddress = () => new URLSearchParams(typeof location === "undefined" ? "" : location.search);

/** The page's address can start the app for a message alone: `?push=ID&headless=1`. */
export const isHeadlessLaunch = (): boolean => readAddress().get(HEADLESS) === "1";

const fetchMessage = (id: string): Promise<SentMessage> =>
  withTimeoutSignal(TIME_LIMIT, async (signal) => {
    const address = `${serviceAddresses.push}/push/messages/${encodeURIComponent(id)}`;
    const response = await httpFetch(address, { credentials: "omit", signal });
    if (!response.ok) {
      throw new Error(`The push server does not know the message that started the app: ${response.status}`);
    }
    return response.json();
  });

/** A restart of the page is no second tap. */
function forgetTap(): void {
  const address = new URL(location.href);
  address.searchParams.delete(PUSH);
  history.replaceState(history.state, "", address);
}

let launching: Promise<SentMessage> | null | undefined;

/** The message that started the app: `?push=ID`. */
export function getLaunchingMessage(): Promise<SentMessage> | null {
  if (launching === undefined) {
    const id = readAddress().get(PUSH);
    launching = id ? fetchMessage(id) : null;
    if (id && !isHeadlessLaunch()) {
      forgetTap();
    }
  }
  return launching;
}
