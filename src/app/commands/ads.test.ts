import { toggleFavorite } from "src/ad/actions";
import { fetchAdSaga } from "src/ad/record";
import { selectIsAdFavorite } from "src/ad/selectors";
import { createResource, loadResource, ResourceFetchReason } from "src/api";
import { selectNewestAd } from "src/api/latestAds";
import type { TestApp } from "src/app/testing";
import { testCommands } from "src/app/testing/testCommands";
import { Resource, type RootState } from "src/core";
import type { Ad } from "src/domain";
import { deactivateAdAction } from "src/myads/actions";
import { clearDraftAd, DraftAdActions, updateDraftAdField } from "src/posting/actions";
import { selectDraftAd } from "src/posting/selectors";
import { fakePhotos, fillDraft, startEditing } from "src/posting/testing";
import { expect } from "vitest";

fakePhotos();

const seconds = () => Math.floor(Date.now() / 1000) + 1;

async function openAd(app: TestApp, isOwn: boolean, attempt: number): Promise<Ad> {
  const { externalID: user } = app.person("seller");
  const ads = app.sandbox.store.ads.filter(
    ({ state, userExternalID, agencyExternalID }) =>
      state === "active" && agencyExternalID === null && (userExternalID === user) === isOwn,
  );
  const externalID = ads[isOwn ? 0 : attempt]?.externalID ?? "";
  await app.run(fetchAdSaga, loadResource(Resource.AD, ResourceFetchReason.USER_REFRESH, { externalID }));
  return app.select((state: RootState) => state.ad.data) ?? expect.unreachable();
}

testCommands({
  toggleFavorite: {
    as: "seller",
    path: "/toggle/",
    async open(app) {
      const { profiles } = app.sandbox.store;
      const { externalID: user } = app.person("seller");
      const favorites = () => profiles.get(user)?.favorites ?? [];
      return async (attempt) => {
        const ad = await openAd(app, false, attempt);
        const wasFavorite = favorites().includes(ad.externalID);
        return {
          press: () => app.dispatch(toggleFavorite(ad)),
          held: () => favorites().includes(ad.externalID),
          shown: () => app.select((state: RootState) => selectIsAdFavorite(state, ad.externalID)),
          done: !wasFavorite,
          changeElsewhere: () =>
            profiles.update(user, {
              favorites: wasFavorite
                ? favorites().filter((externalID) => externalID !== ad.externalID)
                : [...favorites(), ad.externalID],
            }),
          changeBeside: () => profiles.update(user, { favorites: [...favorites(), `9${ad.externalID}`] }),
        };
      };
    },
  },
  closeAd: {
    as: "seller",
    path: "/close",
    async open(app) {
      const { ads } = app.sandbox.store;
      return async (attempt) => {
        const ad = await openAd(app, true, attempt);
        return {
          press: () => app.dispatch(deactivateAdAction(ad)),
          held: () => ads.get(ad.externalID)?.state,
          shown: () => app.select((state: RootState) => selectNewestAd(state, ad.externalID)?.state),
          done: "inactive",
          changeElsewhere: () => ads.update(ad.externalID, { state: "sold", updatedAt: seconds() }),
          changeBeside: () => ads.update(ad.externalID, { slug: "else", updatedAt: seconds() }),
          doneAfterwards: "sold",
        };
      };
    },
  },
  reportAd: {
    as: "seller",
    path: "/complaints/",
    async open(app) {
      const { complaints } = app.sandbox.store;
      const { externalID: userID } = app.person("seller");
      return async (attempt) => {
        const { id: adID, externalID } = await openAd(app, false, attempt);
        const reportAdTemplate = { issue: "fraud", description: "Asks for money first", userID };
        const count = () =>
          complaints.filter(({ aboutID, byExternalID }) => aboutID === externalID && byExternalID === userID)
            .length;
        const complain = (byExternalID: string) =>
          complaints.put({
            id: byExternalID,
            about: "ad",
            aboutID: externalID,
            byExternalID,
            createdAt: seconds(),
            template: {},
          });
        return {
          press: () => app.dispatch(createResource(Resource.REPORT_AD, { adID, reportAdTemplate })),
          held: count,
          shown: count,
          done: 1,
          changeElsewhere: () => complain(userID),
          changeBeside: () => complain("someone"),
        };
      };
    },
  },
  submitAd: {
    as: "buyer",
    path: "/api/listing/upsert",
    async open(app) {
      const { ads } = app.sandbox.store;
      // Each attempt posts the same ad anew.
      const title = "Bicycle";
      const count = () => ads.filter((ad) => ad.title.en === title).length;
      return async () => {
        await fillDraft(app, "bicycles");
        app.dispatch(updateDraftAdField("title", `${title} `));
        const before = count();
        return {
          press: () => app.dispatch({ type: DraftAdActions.CREATE }),
          held: () => count() - before,
          shown: () => Number(app.select(selectDraftAd)?.isUploaded),
          done: 1,
          changeElsewhere: () => {},
          changeBeside: () =>
            ads
              .filter((ad) => ad.title.en === title)
              .forEach(({ externalID }) => void ads.update(externalID, { updatedAt: seconds() })),
        };
      };
    },
  },
  "submitAd (an edit)": {
    as: "buyer",
    path: "/api/listing/upsert",
    async open(app) {
      const { ads } = app.sandbox.store;
      return async (attempt) => {
        app.dispatch(clearDraftAd());
        const { externalID } = await startEditing(app, { state: "active" });
        const [description, title] = [`Described anew for the ${attempt}th time.`, "Named elsewhere"];
        app.dispatch(updateDraftAdField("description", description));
        const ad = () => ads.get(externalID);
        return {
          press: () => app.dispatch({ type: DraftAdActions.CREATE }),
          held: () => [ad()?.description.en, ad()?.title.en === title],
          shown: () => {
            const draft = app.select(selectDraftAd);
            return draft?.isUploaded && [draft.description, draft.title === title];
          },
          done: [description, false],
          changeElsewhere: () =>
            ads.update(externalID, { title: { en: title, ar: title }, updatedAt: seconds() }),
          doneAfterwards: [description, true],
          changeBeside: () => ads.update(externalID, { slug: "else", updatedAt: seconds() }),
        };
      };
    },
  },
});
