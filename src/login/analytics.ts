import { ErrorTracker } from "src/core";
import type { AuthMethod } from "src/session/constants";
import type { SessionUserProfile } from "src/session/types";
import { AGENT_ROLES } from "src/session/user/constants";
import {
  EventName,
  type EventParameters,
  EventParamName,
  identifyUser,
  trackEventAction,
  trackEventSaga,
} from "src/tracking";
import type { SagaGenerator } from "typed-redux-saga";

/** Ends once the event has been handed over. */
export function* trackAuthEvent(event: EventName, parameters: EventParameters): SagaGenerator<void> {
  yield* trackEventSaga(trackEventAction({ event, parameters: { page_section: "body", ...parameters } }));
}

type Flow = "login" | "signup";

const trackStep = (flow: Flow, event: EventName) =>
  function* (method: AuthMethod): SagaGenerator<void> {
    yield* trackAuthEvent(event, { page_type: flow, flow_type: `${flow}_${method}` });
  };

const trackFailure = (flow: Flow, event: EventName) =>
  function* (method: AuthMethod, description: string): SagaGenerator<void> {
    yield* trackAuthEvent(event, {
      flow_type: `${flow}_${method}`,
      // Sign-ups are counted under this name, too.
      name: EventParamName.LOGIN_ERROR,
      value: description,
      page_type: flow,
    });
  };

export const trackLoginAttempt = trackStep("login", EventName.LOGIN_ATTEMPT);
export const trackLoginSuccess = trackStep("login", EventName.LOGIN_SUCCESS);
export const trackLoginFailed = trackFailure("login", EventName.LOGIN_FAILED);
export const trackSignUpAttempt = trackStep("signup", EventName.SIGNUP_ATTEMPT);
export const trackSignUpSuccess = trackStep("signup", EventName.SIGNUP_SUCCESS);
export const trackSignUpFailed = trackFailure("signup", EventName.SIGNUP_FAILED);

/** Tells every service that counts people who is signed in, or that nobody is. */
export function setupUserForTracking(user: SessionUserProfile | null): void {
  const agentRoles: readonly string[] = AGENT_ROLES;
  const isAgent = user?.realm_roles?.some((role) => agentRoles.includes(role)) ?? false;
  identifyUser(user, { isAgent });
  ErrorTracker.setUser({ id: user?.external_id ?? "", email: user?.email ?? "" });
}
