import { API, selectAPI } from "src/api";
import { select } from "src/core";
import type { DraftAdDTO, FullAdDocument, UpsertAdReply } from "src/domain";
import { selectUserExternalID } from "src/session";
import { call, type SagaGenerator } from "typed-redux-saga";

/** The server's seconds may begin before the app's. */
const TOLERANCE = 2;

const toReply = ({ id, externalID, state, product }: FullAdDocument): UpsertAdReply => ({
  id,
  external_id: externalID,
  state,
  product,
  product_purchase_id: null,
});

/** The ad that a draft became, for when the answer to its publishing got lost: else a retry would post it twice. */
export function* findPublished(draft: DraftAdDTO, firstSentAt: number): SagaGenerator<UpsertAdReply | null> {
  const since = firstSentAt / 1000 - TOLERANCE;
  const hasTitle = ({ title, title_l1 }: FullAdDocument) => [title, title_l1].includes(draft.title ?? "");
  const api = yield* selectAPI(API.KORDA);
  if (draft.external_id) {
    const ad = yield* call([api, api.ad], { externalID: draft.external_id });
    const hasPrice = Number(ad.extraFields?.price ?? 0) === Number(draft.extra_fields.price ?? 0);
    // Somebody else may have changed the ad at the same time.
    return ad.updatedAt >= since && hasTitle(ad) && hasPrice ? toReply(ad) : null;
  }
  const userExternalID = yield* select(selectUserExternalID);
  if (!userExternalID) {
    return null;
  }
  const { results } = yield* call([api, api.myAds], { userExternalID, query: draft.title ?? "" });
  const ad = results.find(
    (own) =>
      own.createdAt >= since &&
      hasTitle(own) &&
      own.category.some(({ externalID }) => externalID === draft.category_id),
  );
  return ad ? toReply(ad) : null;
}
