import { eventually, startApp } from "src/app/testing";
import { interstitial } from "src/platform/displayAds";
import { flushBanners, loadBanner } from "src/platform/displayAds/banners";
import { describe, expect, it } from "vitest";
import { displayInterstitialAction, InterstitialChannel, requestInterstitialAction } from "./actions";

async function startWithAds(mode: string) {
  const { sandbox } = await startApp();
  const address = `${sandbox.origin}/sandbox/display-ads`;
  const setMode = (next: string) => fetch(address, { method: "PUT", body: JSON.stringify({ mode: next }) });
  await setMode(mode);
  return { setMode, countRequests: () => sandbox.requests.list("/display-ads/request").length };
}

const targeting = {
  customTargeting: { language: "en", env: undefined },
  contentURL: "https://example.com/en",
};

describe("the interstitial", () => {
  const request = () => InterstitialChannel.put(requestInterstitialAction(targeting));
  const requestAndWait = () =>
    new Promise((resolve) => {
      const stop = interstitial.onEvent(({ type }) => {
        stop();
        resolve(type);
      });
      request();
    });
  const arrive = (from: string, at: string) => {
    InterstitialChannel.put(displayInterstitialAction(at, [{ key: from, name: from }]));
    return interstitial.getShown() !== null;
  };

  it("loads once, shows only on the way from the results, and loads anew when it was closed", async () => {
    const { countRequests } = await startWithAds("fill");
    const loading = requestAndWait();
    request();
    expect(arrive("searchScreen", "adDetailsSearch")).toBe(false);
    expect(await loading).toBe("loaded");
    expect(arrive("explore", "searchScreen")).toBe(false);
    expect(arrive("searchScreen", "adDetailsSearch")).toBe(true);
    expect(countRequests()).toBe(1);
    interstitial.close();
    expect(await requestAndWait()).toBe("loaded");
  });

  it("asks again when nobody bought the place, but not after a failure", async () => {
    const { setMode, countRequests } = await startWithAds("noFill");
    await requestAndWait();
    await setMode("fail");
    await requestAndWait();
    request();
    await setMode("fill");
    expect(countRequests()).toBe(2);
  });
});

it("keeps a banner until the flush, and no failure", async () => {
  const { setMode, countRequests } = await startWithAds("fail");
  const banner = {
    service: "gms",
    adUnitID: "/1/site_android",
    sizes: ["leaderBoard", "largeBanner"],
    width: 390,
    targeting,
  } as const;
  await expect(loadBanner("slot", banner)).rejects.toMatchObject({ code: "internal-error" });
  await setMode("fill");
  const [first, second] = await Promise.all([loadBanner("slot", banner), loadBanner("slot", banner)]);
  expect(first).toBe(second);
  expect(first).toMatchObject({ width: 320, height: 100 });
  flushBanners();
  expect(await loadBanner("slot", banner)).not.toBe(first);
  await eventually(() => expect(countRequests()).toBe(3));
  await expect(loadBanner("other", { ...banner, service: "hms" })).rejects.toMatchObject({
    code: "invalid-request",
  });
});
