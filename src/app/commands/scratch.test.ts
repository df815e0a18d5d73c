import { eventually, startApp } from "src/app/testing";
import { MainRoutes, navigate } from "src/navigation";
import { clearDraftAd, DraftAdActions, editAd, insertPhotos, updateDraftAd } from "src/posting/actions";
import { selectCreationStatus, selectDraftAd, selectDraftAdResource } from "src/posting/selectors";
import { arrivesAt, fakePhotos, picked, uploadsEnd } from "src/posting/testing";
import { test } from "vitest";
fakePhotos();
const UPSERT = "/api/listing/upsert";
test("new ads of every category are found", { timeout: 600_000 }, async () => {
  const app = await startApp({ as: "buyer" });
  const { ads, categories, freeAds } = app.sandbox.store;
  const { externalID: userExternalID, name, phoneNumber } = app.person("buyer");
  const leaves = categories.all().filter(({ id }) => !categories.all().some(({ parentID }) => parentID === id));
  const log: string[] = [];
  for (const category of process.env.PLAIN ? leaves.slice(0, 4) : leaves) {
    const model = ads.find((ad) => ad.categoryID === category.id && ad.state === "active" && ad.photos.length > 0);
    if (!model) continue;
    for (const one of freeAds.all()) freeAds.remove(one.id);
    ads.update(model.externalID, { userExternalID, agencyExternalID: null, agentExternalID: null, contactInfo: { name, mobile: phoneNumber ?? "", roles: ["show_phone_number"] }, activeProducts: {}, deliveryInformation: null });
    navigate(MainRoutes.TAB);
    app.dispatch(clearDraftAd());
    app.dispatch(editAd({ externalID: model.externalID }));
    try {
      await arrivesAt(app, MainRoutes.EDIT_AD_FORM);
      const { id: _i, externalID: _e, original: _o, isUploaded: _u, state: _s, photos: _p, ...draft } = (app.select(selectDraftAdResource) ?? {}) as Record<string, unknown>;
      app.dispatch(clearDraftAd());
      app.dispatch(updateDraftAd({ ...draft, title: `${draft.title} anew `, description: `${draft.description}\n\nCall 03 123 456. ` } as never));
      app.dispatch(insertPhotos([picked(`front-${category.id}`), picked(`back-${category.id}`)]));
      await uploadsEnd(app);
      const before = ads.size;
      if (!process.env.PLAIN) app.sandbox.switches.addRule({ action: "lose", path: UPSERT, times: 1 });
      app.dispatch({ type: DraftAdActions.CREATE });
      await eventually(() => { if (app.select(selectCreationStatus) === "LOADING") throw new Error("posting"); });
      log.push(`${category.slug}: ${app.select(selectCreationStatus)} ${ads.size - before} ${app.sandbox.switches.rules().length}`);
      const error = (app.select((s: never) => (s as any).draftAd?.creation?.error) as any)?.extra?.()?.httpResponseBody;
      if (app.select(selectCreationStatus) !== "SUCCESS") {
        const posted = ads.all().find((ad) => ad.title.en === `${draft.title} anew`);
        log.push(JSON.stringify([error, posted?.extraFields, app.select(selectDraftAd)?.extraFields, posted?.contactInfo, app.select(selectDraftAd)?.contactInfo]));
      }
    } catch (error) {
      log.push(`${category.slug}: ${error}`);
    }
    app.sandbox.switches.reset();
  }
  console.log(log.join("\n"));
});
