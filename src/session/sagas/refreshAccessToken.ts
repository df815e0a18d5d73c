import type { Task } from "redux-saga";
import { Keycloak, select } from "src/core";
import { call, join, type SagaGenerator, spawn, take } from "typed-redux-saga";
import { RestoreSessionStatus, SessionActionKey } from "../constants";
import { areRenewalsPaused } from "../operations/renewalPause";
import { selectRestoreSessionStatus, selectSessionTokenData } from "../selectors";
import { storedTokensSettled } from "../storedTokens";
import { isParsableJWT, isUsableJWT } from "../tokens";
import { refresh } from "./workers";

let sharedRefresh: Task | null = null;

/**
 * Joins the refresh that is under way, or starts one that outlives its caller. After a failure it leaves the identity
 * server alone for a while, which is shorter when a request waits for the token.
 */
export function* refreshTokenDetached({ forRequest = false } = {}): SagaGenerator<void> {
  if (!sharedRefresh?.isRunning()) {
    if (areRenewalsPaused({ forRequest })) {
      return;
    }
    sharedRefresh = yield* spawn(refresh);
  }
  yield* join(sharedRefresh);
}

/** Before a request to the backend: afterwards the session holds a good access token, when one can be had. */
export function* refreshAccessToken(): SagaGenerator<void> {
  if ((yield* select(selectRestoreSessionStatus)) === RestoreSessionStatus.RESTORING) {
    yield* take([SessionActionKey.RESTORE_DONE, SessionActionKey.SET_ERROR]);
  }
  const { accessToken, refreshToken } = yield* select(selectSessionTokenData);
  if (!isUsableJWT(Keycloak.clock, accessToken) && isParsableJWT(refreshToken)) {
    yield* refreshTokenDetached({ forRequest: true });
  }
  yield* call(storedTokensSettled);
}
