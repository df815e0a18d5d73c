import { eventually, startApp } from "src/app/testing";
import { fakeMethod } from "src/app/testing/fakeMethod";
import { type Ad, transformFullAd } from "src/domain";
import { goBack, MainRoutes, navigationDispatch, pushAction } from "src/navigation";
import { links } from "src/platform/links";
import { expect, it } from "vitest";
import { contactByChat, contactByPhone, hideAd, toggleFavorite } from "./actions";
import { selectRelatedAdsSections } from "./related/sections";
import { selectAdContactInfo, selectFavorites, selectLocalHiddenAds } from "./selectors";

type Options = Parameters<typeof startApp>[0];

async function startWithAds(options: Options) {
  const app = await startApp(options);
  const opened: string[] = [];
  fakeMethod(links, "open", async (url) => void opened.push(url));
  const adOf = async (name: string): Promise<Ad> => {
    const { externalID } = app.sandbox.store.ads.find(({ contactInfo }) => contactInfo.name === name) ?? {};
    const answer = await fetch(`${app.sandbox.origin}/api/listing/?external_id=${externalID}`);
    return transformFullAd(await answer.json());
  };
  return { ...app, opened, first: await adOf("Nabil Boustany"), second: await adOf("Fouad Sayegh") };
}

const open = (ad: Ad) => navigationDispatch(pushAction(MainRoutes.AD_DETAILS_SEARCH, { ad }));

it("reaches the seller of the pressed ad while the store holds the one seen before", async () => {
  const { first, second, ...app } = await startWithAds({ as: "buyer" });
  open(first);
  await eventually(() => expect(app.select(selectAdContactInfo)?.mobile).toBe("+9613200301"));
  await eventually(() =>
    expect(app.select((state) => selectRelatedAdsSections(state, first.externalID))).not.toEqual([]),
  );
  expect(app.select((state) => selectRelatedAdsSections(state, second.externalID))).toEqual([]);
  goBack();

  app.dispatch(contactByPhone({}, second));
  await eventually(() => expect(app.opened).toEqual(["tel:+9613200304"]));
  await eventually(() => expect(app.sandbox.store.ingested.count(second.externalID, "phone")).toBe(1));
  expect(app.sandbox.store.ingested.count(first.externalID, "phone")).toBe(0);

  app.dispatch(contactByChat({}, first));
  await eventually(() =>
    expect(app.navigation.visited.find(({ name }) => name === MainRoutes.CHAT_ROOM)?.params).toMatchObject({
      adXID: first.externalID,
      contactXID: first.userExternalID,
    }),
  );
});

it("says so when the numbers cannot be had, and sends strangers to log in", async () => {
  const { first, ...app } = await startWithAds({});
  const before = app.navigation.stack();
  app.sandbox.switches.addRule({ action: "fail", path: "/contactInfo/", status: 500 });
  app.dispatch(contactByPhone({}, first));
  await eventually(() => expect(app.alerts).toMatchObject([{ title: "Oops!" }]));
  expect(app.navigation.stack()).toEqual(before);

  app.sandbox.switches.reset();
  app.dispatch(contactByPhone({}, first));
  await eventually(() => expect(app.navigation.current().name).toBe(MainRoutes.LOGIN));
  expect(app.opened).toEqual([]);
});

it("undoes only the favourite that was refused", async () => {
  const { first, second, ...app } = await startWithAds({ as: "emailOnly" });
  const saved = () => app.select(selectFavorites).map(({ externalID }) => externalID);
  app.sandbox.switches.addRule({
    action: "fail",
    path: `${first.externalID}/toggle`,
    status: 412,
    delay: 1500,
  });
  app.dispatch(toggleFavorite(first));
  await eventually(() => expect(saved()).toContain(first.externalID));
  app.dispatch(toggleFavorite(second));
  await eventually(() =>
    expect(app.alerts).toMatchObject([{ title: "Maximum number of favorite ads exceeded." }]),
  );
  await eventually(() => expect(saved()).toEqual([second.externalID]));
});

it("leaves only the ad's page when hiding is pressed twice", async () => {
  const { first, second, ...app } = await startWithAds({});
  open(first);
  open(second);
  app.dispatch(hideAd(second.externalID));
  await eventually(() => expect(app.select(selectLocalHiddenAds)).toEqual([second.externalID]));
  app.dispatch(hideAd(second.externalID));
  await eventually(() =>
    expect(app.actions.filter(({ type }) => type === "LOCALHIDDENADS/CREATE/INSERT")).toHaveLength(2),
  );
  expect(app.navigation.current().params).toEqual({ ad: first });
});
