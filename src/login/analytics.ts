import { AGENT_ROLES } from "src/account/user/constants";
import { ErrorTracker } from "src/core";
import type { AuthMethod } from "src/session/constants";
import type { SessionUserProfile } from "src/session/types";
import { call, type SagaGenerator } from "typed-redux-saga";
import { getLoginShell } from "./shell";

export function* trackAuthEvent(event: string, parameters: Record<string, unknown>): SagaGenerator<void> {
  const { trackEvent } = yield* getLoginShell();
  yield* call(trackEvent, { event, parameters: { page_section: "body", ...parameters } });
}

type Flow = "login" | "signup";

const trackStep = (flow: Flow, event: string) =>
  function* (method: AuthMethod): SagaGenerator<void> {
    yield* trackAuthEvent(event, { page_type: flow, flow_type: `${flow}_${method}` });
  };

const trackFailure = (flow: Flow, event: string) =>
  function* (method: AuthMethod, description: string): SagaGenerator<void> {
    yield* trackAuthEvent(event, {
      flow_type: `${flow}_${method}`,
      // Sign-ups are counted under this name, too.
      name: "login_error",
      value: description,
      page_type: flow,
    });
  };

export const trackLoginAttempt = trackStep("login", "login_attempt");
export const trackLoginSuccess = trackStep("login", "login_successful");
export const trackLoginFailed = trackFailure("login", "login_failed");
export const trackSignUpAttempt = trackStep("signup", "signup_attempt");
export const trackSignUpSuccess = trackStep("signup", "signup_successful");
export const trackSignUpFailed = trackFailure("signup", "signup_failed");

/** Tells every service that counts people who is signed in, or that nobody is. */
export function* setupUserForTracking(user: SessionUserProfile | null): SagaGenerator<void> {
  const { identifyUser } = yield* getLoginShell();
  const agentRoles: readonly string[] = AGENT_ROLES;
  const isAgent = user?.realm_roles?.some((role) => agentRoles.includes(role)) ?? false;
  identifyUser(user, { isAgent });
  ErrorTracker.setUser({ id: user?.external_id ?? "", email: user?.email ?? "" });
}
