import { Toast } from "src/generic";
import { type AlertButton, alerts } from "src/platform/alerts";
import { controls, serviceReports } from "src/platform/browser/simulation";
import { clock } from "src/platform/clock";
import { type Cookie, cookies } from "src/platform/cookies";
import { links } from "src/platform/links";
import { cloudMessaging } from "src/platform/push";
import { serviceAddresses } from "src/platform/serviceAddresses";
import { fakeMethod } from "./fakeMethod";

interface ShownAlert {
  title: string;
  message?: string;
  press(text: string): void;
}

function press(buttons: readonly AlertButton[], text: string): void {
  const button = buttons.find((one) => one.text === text);
  if (!button) {
    throw new Error(`The alert has no button "${text}"`);
  }
  button.onPress?.();
}

async function requestPushToken(origin: string): Promise<string> {
  const answer = await fetch(`${origin}/push/fcm/tokens`, {
    method: "POST",
    body: JSON.stringify({ device: "test" }),
  });
  return ((await answer.json()) as { token: string }).token;
}

/** A phone that is online, allows notifications and keeps what it was asked to show. */
export function fakeDevice(origin: string, link?: string) {
  const jar = new Map<string, Cookie>();
  fakeMethod(cookies, "set", async (_url, cookie) => {
    if (cookie.expires && Date.parse(cookie.expires) <= Date.now()) {
      jar.delete(cookie.name);
    } else {
      jar.set(cookie.name, cookie);
    }
  });
  fakeMethod(cookies, "get", async () => Object.fromEntries(jar));
  fakeMethod(cookies, "clearAll", async () => jar.clear());

  const toasts: Parameters<typeof Toast.show>[0][] = [];
  fakeMethod(Toast, "show", (toast) => void toasts.push(toast));
  const shownAlerts: ShownAlert[] = [];
  fakeMethod(alerts, "alert", (title, message, buttons = []) => {
    shownAlerts.push({ title, message, press: (text) => press(buttons, text) });
  });

  const launchingLinks = link ? [link] : [];
  fakeMethod(links, "getInitialURL", async () => launchingLinks.pop() ?? null);
  let token: Promise<string> | undefined;
  fakeMethod(cloudMessaging, "getToken", () => (token ??= requestPushToken(origin)));

  const readClock = clock.now;
  let skipped = 0;
  fakeMethod(clock, "now", () => readClock() + skipped);

  serviceAddresses.cloudFunctions = `${origin}/functions/{region}`;
  serviceAddresses.displayAds = origin;
  serviceReports.length = 0;
  controls.setConnection("online");
  controls.setAppState("active");
  controls.setPermission("notifications", "granted");
  return {
    device: controls,
    jar,
    toasts,
    alerts: shownAlerts,
    /** Lets what the app has asked for grow old. */
    skipTime(milliseconds: number) {
      skipped += milliseconds;
    },
  };
}
