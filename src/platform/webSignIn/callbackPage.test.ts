import { readFileSync } from "node:fs";
import { runInNewContext } from "node:vm";
import { expect, test, vi } from "vitest";
import app from "../../../app.json";

const page = readFileSync("public/loginCallback.html", "utf8");
const script = page.slice(page.indexOf("<script>") + "<script>".length, page.indexOf("</script>"));
const { package: packageName } = app.expo.android;
const toAndroid = `intent://www.market.example/loginCallback?{answer}#Intent;scheme=https;package=${packageName};end`;

/** What the page does, in its order. */
function open(userAgent: string, answer: string, opener: object | null = null): string[] {
  const steps: string[] = [];
  const link = {
    href: "",
    click() {
      steps.push(this.href);
    },
  };
  runInNewContext(script, {
    location: new URL(`https://www.market.example/loginCallback${answer}`),
    document: { querySelector: () => link },
    navigator: { userAgent, language: "en" },
    opener: opener && Object.assign(opener, { postMessage: () => steps.push("message") }),
    setTimeout: (work: () => void) => work(),
    close: () => steps.push("close"),
  });
  return steps;
}

test.each([
  ["Android", "?code=1&state=2", toAndroid.replace("{answer}", "code=1&state=2")],
  ["Android", "#access_token=1", toAndroid.replace("{answer}", "access_token=1")],
  ["iPhone", "?code=1&state=2", `${app.expo.ios.bundleIdentifier}:/loginCallback?code=1&state=2`],
  // Another app could have taken the address.
  ["iPhone", "#access_token=1", null],
])("on %s, the page on which a provider's ends hands %s to the app", (phone, answer, address) => {
  expect(open(phone, answer).filter((step) => step !== "close")).toEqual(address ? [address] : []);
});

test("in a browser, the page on which a provider's ends calls the app, and closes itself where none is left", () => {
  const take = vi.fn();
  expect(open("Android", "#access_token=1", { takeSignIn: take })).toEqual(["message", "close"]);
  expect(take).toHaveBeenCalledOnce();
  const otherSite = {
    get takeSignIn() {
      throw new DOMException("Blocked", "SecurityError");
    },
  };
  expect(open("iPhone", "#access_token=1", otherSite)).toEqual(["message", "close"]);
  expect(open("Macintosh", "#access_token=1")).toEqual(["close"]);
  // There, the page waits for the person's tap.
  expect(open("Android", "#access_token=1")).not.toContain("close");
});
