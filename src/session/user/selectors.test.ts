import { sessionReducer, updateUserProfile } from "src/session";
import type { SessionData, SessionUserProfile } from "src/session/types";
import { expect, test } from "vitest";
import * as selectors from "./selectors";

const signIn = (userProfile: SessionUserProfile, session = sessionReducer(undefined, { type: "" })) => {
  const data: SessionData = {
    accessToken: "a",
    refreshToken: "r",
    idToken: "i",
    impersonationID: null,
    userProfile,
  };
  const action = { type: "KEYCLOAK_SESSION/STORE", data };
  return { session: sessionReducer(session, action) };
};
const nobody = { session: sessionReducer(undefined, { type: "" }) };

test("claims become the user record", () => {
  const state = signIn({ external_id: "1a-2b", phone_number: "", birthday: "60", realm_roles: ["agent"] });
  expect(selectors.selectUserProfile(state)).toMatchObject({
    externalID: "1a-2b",
    isPhoneNumberVerified: false,
    birthday: new Date(60_000),
    realmRoles: ["agent"],
  });
  expect(selectors.selectUserProfile(nobody)).toBeNull();
});

test("a token refresh leaves the record as it is, a change of the person does not", () => {
  const claims = { external_id: "1a-2b", realm_roles: ["agent"], exp: 1 };
  const before = signIn(claims);
  const record = selectors.selectUserProfile(before);
  const refreshed = signIn({ ...claims, realm_roles: ["agent"], exp: 2 }, before.session);
  expect(selectors.selectUserProfile(refreshed)).toBe(record);
  expect(selectors.selectUserRealmRoles(refreshed)).toBe(record?.realmRoles);

  const changed = { session: sessionReducer(refreshed.session, updateUserProfile({ image_id: "LOCAL_1" })) };
  expect(selectors.selectUserProfile(changed)?.profilePictureID).toBe("LOCAL_1");
});

const {
  selectIsUserProAdmin: proAdmin,
  selectIsUserProAgent: proAgent,
  selectIsUserAgent: agent,
  selectIsProtoolUser: protool,
  selectIsUserDalmericAgent: dalmeric,
  selectIsRegularUser: regular,
  selectIsCreditBasedUser: credit,
} = selectors;
const predicates = { proAdmin, proAgent, agent, protool, dalmeric, regular, credit };

test.each([
  [[], ["regular"]],
  [
    ["pro-agent", "pro-admin-agent"],
    ["proAdmin", "agent", "protool"],
  ],
  [["pro-agent"], ["proAgent", "agent", "protool"]],
  [["pro-owner-agent"], ["agent", "protool"]],
  [["admin-agent"], ["agent"]],
  [["dalmeric-agent"], ["dalmeric"]],
  [["korda-credit-user"], ["regular", "credit"]],
])("the roles %j make somebody %j", (realm_roles, expected) => {
  const state = signIn({ realm_roles });
  const met = Object.entries(predicates).filter(([, predicate]) => predicate(state));
  expect(met.map(([name]) => name)).toEqual(expected);
});

test.each([
  ["confirmed", false, false],
  ["chat_disabled", true, false],
  ["light_banned", true, true],
  ["banned", true, true],
])("somebody %s", (state, isChatSuspended, isAccountSuspended) => {
  const config = selectors.selectRestrictedProfileConfig(signIn({ state }));
  expect(config).toEqual({ isChatSuspended, isAccountSuspended, isUserDalmericAgent: false });
});
