import type { Task } from "redux-saga";
import {
  API,
  createKordaFetchResourceSaga,
  loadResource,
  ResourceFetchReason,
  selectAPI,
  selectIsRunning,
} from "src/api";
import { type Command, holds, runCommand } from "src/api/command";
import { _, getI18n, Resource, select, watchEvery, watchLatest } from "src/core";
import { showFailedOutcome } from "src/generic/toast";
import { engagement } from "src/platform/engagement";
import { selectUserExternalID } from "src/session";
import { call, fork, join, put, type SagaGenerator } from "typed-redux-saga";
import {
  type setBatchSettings,
  setPushNotificationLanguage,
  setSettings,
  setSettingsCreationError,
  UserSettingsActions,
} from "./actions";
import { selectIsUserSettingsCreationStatusFailed, selectUserSettings } from "./selectors";
import type { SomeUserSettings } from "./types";

/** A change that is shown already and that the backend has not answered yet. */
interface OpenChange {
  userExternalID: string;
  settings: SomeUserSettings;
  /** Holds the values that come back when it is refused. */
  previous: SomeUserSettings;
  sending?: Task;
  hasFailed?: boolean;
}

const fetchUserSettingsSaga = createKordaFetchResourceSaga(Resource.USER_SETTINGS, UserSettingsActions);

function* isOfCurrentUser({ userExternalID }: OpenChange): SagaGenerator<boolean> {
  return userExternalID === (yield* select(selectUserExternalID));
}

/** A setting that was changed again since stays as it is shown: its roll-back belongs to the later change. */
function* rollBack(refused: OpenChange, later: readonly OpenChange[]): SagaGenerator<void> {
  const before = new Map(Object.entries(refused.previous));
  let shown = { ...(yield* select(selectUserSettings)) };
  for (const name of Object.keys(refused.settings)) {
    const restored = { [name]: before.get(name) };
    const heir = later.find(({ settings }) => name in settings);
    if (heir) {
      heir.previous = { ...heir.previous, ...restored };
    } else {
      shown = { ...shown, ...restored };
    }
  }
  yield* put(setSettings(Object.values(shown).some((value) => value !== undefined) ? shown : null));
}

function saveOnServer(change: OpenChange): Command<true> {
  const { userExternalID, settings } = change;
  return {
    subject: `userSettings/${userExternalID}`,
    content: settings,
    *send() {
      // An earlier change may have kept it waiting until after a logout.
      if (yield* isOfCurrentUser(change)) {
        const api = yield* selectAPI(API.KORDA);
        yield* call([api, api.setUserSettings], { userExternalID, settings });
      }
      return true;
    },
    *look() {
      const api = yield* selectAPI(API.KORDA);
      const held = yield* call([api, api.userSettings], { userExternalID });
      return holds(held, settings) || null;
    },
  };
}

function* send(change: OpenChange, open: OpenChange[]): SagaGenerator<void> {
  const outcome = yield* runCommand(saveOnServer(change));
  if (outcome.status !== "done" && (yield* isOfCurrentUser(change))) {
    change.hasFailed = true;
    yield* put(setSettingsCreationError(outcome.error));
    yield* rollBack(change, open.slice(open.indexOf(change) + 1));
    showFailedOutcome(outcome, _("We couldn't save the setting on server. Please try again later."));
  }
  open.splice(open.indexOf(change), 1);
}

function* reloadOnceSaved(change: OpenChange, open: readonly OpenChange[]): SagaGenerator<void> {
  for (let last = change.sending; last; last = open.at(-1)?.sending) {
    yield* join(last);
  }
  if (yield* isOfCurrentUser(change)) {
    const { userExternalID } = change;
    yield* put(
      loadResource(Resource.USER_SETTINGS, ResourceFetchReason.BACKGROUND_REFRESH, { userExternalID }),
    );
  }
}

function* setSettingSaga(
  { data }: ReturnType<typeof setBatchSettings>,
  open: OpenChange[],
): SagaGenerator<void> {
  const userExternalID = yield* select(selectUserExternalID);
  if (!userExternalID) {
    return;
  }
  const loaded = yield* select(selectUserSettings);
  const isLoading = yield* select(selectIsRunning(Resource.USER_SETTINGS));
  const previous = { ...loaded };
  const change: OpenChange = { userExternalID, settings: data, previous };
  open.push(change);
  change.sending = yield* fork(send, change, open);
  yield* put(setSettings({ ...previous, ...data }));
  yield* join(change.sending);
  // A change made before the record arrived hides the other settings, or is hidden by a late answer.
  // One that failed may have reached the backend all the same, when only its answer got lost.
  if (!loaded || isLoading || change.hasFailed) {
    yield* reloadOnceSaved(change, open);
  }
}

function setMoEngageSettingSaga(settings: SomeUserSettings): void {
  engagement.setUserAttribute(
    "recommendationsNotificationSettings",
    settings.recommendationsNotificationsActive,
  );
  engagement.setUserAttribute("offersNotificationSettings", settings.offersNotificationsActive);
}

function* syncPushNotificationLanguageSettingSaga(settings: SomeUserSettings): SagaGenerator<void> {
  const { language } = getI18n();
  if (settings.pushNotificationLanguage !== language) {
    yield* put(setPushNotificationLanguage(language));
  }
}

/** Rests after a failed save: a refused language would else be sent again and again. */
function* setUserSettingsSaga({ data }: ReturnType<typeof setSettings>): SagaGenerator<void> {
  if (data && !(yield* select(selectIsUserSettingsCreationStatusFailed))) {
    yield* call(setMoEngageSettingSaga, data);
    yield* syncPushNotificationLanguageSettingSaga(data);
  }
}

export function* userSettingsSaga(): SagaGenerator<void> {
  const open: OpenChange[] = [];
  yield* watchLatest(UserSettingsActions.FETCH, fetchUserSettingsSaga);
  yield* watchEvery(UserSettingsActions.SET_SETTING, (action: ReturnType<typeof setBatchSettings>) =>
    setSettingSaga(action, open),
  );
  yield* watchLatest(UserSettingsActions.SET, setUserSettingsSaga);
}
