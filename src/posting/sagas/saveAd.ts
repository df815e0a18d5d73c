import { API, ResourceActionStatus, selectAPI } from "src/api";
import {
  type Alike,
  type Command,
  findEarlier,
  forgetEarlier,
  holds,
  type Outcome,
  runCommand,
} from "src/api/command";
import { select } from "src/core";
import {
  AdState,
  type DraftAd,
  type DraftAdDTO,
  type FullAdDocument,
  getDraftPhoto,
  transformDraftAdToDTO,
  transformFullAdForDraftAd,
  type UpsertAdReply,
} from "src/domain";
import { call, put, race, type SagaGenerator, take } from "typed-redux-saga";
import { DraftAdActions, persistDraftAd, updateDraftAd, updateDraftAdField } from "../actions";
import { describeAd, findChanges, moveChanges } from "../draftKeys";
import { selectCreationStatus, selectDraftAd, selectDraftAdResource } from "../selectors";
import { restOn } from "./catchUp";
import { fetchOwnNumber, getRenderingConditions, loadDraftAdSaga, toDraft } from "./loadAd";

/** A draft waits for its owner, and with it the question whether it was posted. */
const DRAFT_LIFETIME = 90 * 24 * 3_600_000;

const toReply = ({ id, externalID, state, product }: FullAdDocument): UpsertAdReply => ({
  id,
  external_id: externalID,
  state,
  product,
  product_purchase_id: null,
});

/** Who posts an ad wants it online, also when nothing in it is changed. Without a free post it becomes limited. */
const isPosted = ({ state }: Pick<FullAdDocument, "state">, before?: AdState): boolean =>
  state === AdState.ACTIVE ||
  state === AdState.PENDING ||
  (state === AdState.LIMITED && before !== AdState.LIMITED);

function holdsDraft(ad: DraftAd, draft: DraftAd, number?: string): boolean {
  // Not every answer tells the number.
  const mobile = number || ad.contactInfo?.mobile || draft.contactInfo?.mobile;
  const held = describeAd({ ...ad, contactInfo: { ...ad.contactInfo, mobile } });
  const { original, sent = original?.ad } = draft;
  return [original?.ad, sent].every((before) => holds(held, describeAd(draft), before && describeAd(before)));
}

function* isSavedIn(document: FullAdDocument, draft: DraftAd, number?: string): SagaGenerator<boolean> {
  return holdsDraft(yield* toDraft(transformFullAdForDraftAd(document)), draft, number);
}

/** Whether the ad itself will tell that the edit was saved. */
const isChanged = (draft: DraftAd): boolean =>
  draft.original !== undefined && !holdsDraft(draft.original.ad, draft);

function* toPayload(draft: DraftAd): SagaGenerator<DraftAdDTO> {
  return transformDraftAdToDTO(draft, yield* getRenderingConditions(draft));
}

function* send(payload: DraftAdDTO): SagaGenerator<UpsertAdReply> {
  const api = yield* selectAPI(API.KORDA);
  return yield* call([api, api.submitAd], payload);
}

function* editOnServer(draft: DraftAd): SagaGenerator<Command<UpsertAdReply>> {
  const payload = yield* toPayload(draft);
  const { externalID = "" } = draft;
  return {
    subject: `ad/${externalID}/content`,
    content: payload,
    send: () => send(payload),
    *look() {
      const api = yield* selectAPI(API.KORDA);
      const document = yield* call([api, api.ad], { externalID });
      const number = yield* call(fetchOwnNumber, externalID);
      const isSaved =
        (isChanged(draft) || isPosted(document, draft.state)) && (yield* isSavedIn(document, draft, number));
      return isSaved ? toReply(document) : null;
    },
  };
}

/** Saves the changes of an ad, and notes what it may hold from now on: the answer can get lost, and the edit arrive late. */
function* saveEdit(draft: DraftAd): SagaGenerator<Outcome<UpsertAdReply>> {
  const edit = yield* select(selectDraftAdResource);
  if (edit?.original) {
    const { ad } = edit.original;
    yield* put(updateDraftAdField("sent", moveChanges(edit, ad, edit.sent ?? ad).draft));
  }
  return yield* runCommand(yield* editOnServer(draft));
}

/** Photos are uploaded for one ad alone: they tell it also when something else in it was changed since. */
const sharesPhoto = ({ photos }: FullAdDocument, draft: DraftAd): boolean =>
  photos?.some(({ externalID }) => getDraftPhoto(draft.photos, externalID)) ?? false;

function* postOnServer(draft: DraftAd): SagaGenerator<Command<UpsertAdReply>> {
  const payload = yield* toPayload(draft);
  return {
    subject: "newAd",
    content: payload,
    doubtLasts: DRAFT_LIFETIME,
    send: () => send(payload),
    *findAlike() {
      const api = yield* selectAPI(API.KORDA);
      const { results } = yield* call([api, api.myAds], {
        userExternalID: draft.userExternalID ?? "",
        categoryExternalID: payload.category_id,
      });
      const alike: Alike<UpsertAdReply>[] = [];
      for (const document of results) {
        if (sharesPhoto(document, draft) || (yield* isSavedIn(document, draft))) {
          alike.push({ id: document.externalID, result: toReply(document) });
        }
      }
      return alike;
    },
  };
}

/** From now on the draft edits the ad that was sent before, with what was changed here since. Answers whether it does. */
function* editSentAd(posted: UpsertAdReply, draft: DraftAd, sent: DraftAd): SagaGenerator<boolean> {
  const before = yield* select(selectDraftAdResource);
  const loaded = yield* loadDraftAdSaga({ externalID: String(posted.external_id) });
  const isUntouched = (yield* select(selectDraftAdResource)) === before;
  if (typeof loaded === "string" || !isUntouched) {
    return false;
  }
  const { draft: edit } = moveChanges(draft, sent, loaded.draft);
  const isUploaded = findChanges(draft, sent).length === 0;
  yield* put(updateDraftAd(restOn(loaded.draft, { ...edit, isUploaded })));
  yield* put(persistDraftAd());
  if (before?.sent) {
    yield* forgetEarlier(yield* postOnServer(before.sent));
  }
  return true;
}

function* goOnWith(
  posted: UpsertAdReply,
  draft: DraftAd,
  sent: DraftAd,
): SagaGenerator<Outcome<UpsertAdReply>> {
  if (!(yield* editSentAd(posted, draft, sent))) {
    return { status: "unknown", error: null };
  }
  const edit = (yield* select(selectDraftAd)) ?? {};
  return edit.isUploaded && isPosted(posted) ? { status: "done", result: posted } : yield* saveEdit(edit);
}

function* goOnWithSentAd(draft: DraftAd, sent: DraftAd): SagaGenerator<void> {
  const earlier = yield* findEarlier(yield* postOnServer(sent));
  const isUntouched = (yield* select(selectDraftAdResource)) === draft;
  if (earlier?.status === "done" && isUntouched) {
    // What the account adds to the contact was sent, too, but is no part of the draft.
    yield* editSentAd(earlier.result, draft, { ...sent, contactInfo: draft.contactInfo });
  }
}

/** Finds an ad that was being posted when the app was closed, so that nobody is asked to go on with it. */
export function* recogniseSentAd(): SagaGenerator<void> {
  const draft = yield* select(selectDraftAdResource);
  const isBeingSent = (yield* select(selectCreationStatus)) === ResourceActionStatus.LOADING;
  if (draft?.sent && !draft.externalID && !isBeingSent) {
    // Whoever posts the draft meanwhile finds the ad as well.
    yield* race({ search: call(goOnWithSentAd, draft, draft.sent), isPosted: take(DraftAdActions.CREATE) });
  }
}

function* postAd({ sent, ...draft }: DraftAd): SagaGenerator<Outcome<UpsertAdReply>> {
  if (sent) {
    const earlier = yield* findEarlier(yield* postOnServer(sent));
    if (earlier) {
      return earlier.status === "done" ? yield* goOnWith(earlier.result, draft, sent) : earlier;
    }
  }
  yield* put(updateDraftAdField("sent", draft));
  return yield* runCommand(yield* postOnServer(draft));
}

/** Posts the draft, or saves the changes of the ad that it edits. */
export function* saveAd(draft: DraftAd): SagaGenerator<Outcome<UpsertAdReply>> {
  return yield* draft.externalID ? saveEdit(draft) : postAd(draft);
}
