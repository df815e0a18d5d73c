import { AdContactInfoRole } from "src/domain";
import { expect, test } from "vitest";
import {
  communicationMethodToContactInfoRoles,
  contactInfoRolesToCommunicationMethod,
  switchHotline,
} from "./contactRoles";

const { PHONE, CHAT, SHORT_NUMBER, WHATSAPP } = AdContactInfoRole;

test.each([
  ["phone", [PHONE, SHORT_NUMBER, WHATSAPP]],
  ["both", [CHAT, PHONE, SHORT_NUMBER, WHATSAPP]],
  ["chat", [CHAT]],
] as const)("choosing %s gives %j, and reads the same again", (method, roles) => {
  expect(communicationMethodToContactInfoRoles(method, [CHAT, SHORT_NUMBER, WHATSAPP])).toEqual(roles);
  expect(contactInfoRolesToCommunicationMethod(roles)).toBe(method);
});

test("a hotline alone is no method", () => {
  expect(contactInfoRolesToCommunicationMethod([SHORT_NUMBER])).toBeNull();
});

test.each([
  [[CHAT], true, [PHONE, SHORT_NUMBER]],
  [[PHONE, CHAT], true, [PHONE, CHAT, SHORT_NUMBER]],
  [[PHONE, CHAT, SHORT_NUMBER], false, [PHONE, CHAT]],
  [[SHORT_NUMBER], false, [PHONE]],
])("%j with the hotline switched to %s", (roles, isOn, expected) => {
  expect(switchHotline(roles, isOn)).toEqual(expected);
});

test("what a choice took away comes back with the opposite choice", () => {
  const all = [CHAT, PHONE, SHORT_NUMBER, WHATSAPP];
  const onlyChat = communicationMethodToContactInfoRoles("chat", all);
  const withHotline = switchHotline(onlyChat, true);
  expect(withHotline).toEqual([PHONE, SHORT_NUMBER]);
  expect(switchHotline(withHotline, false)).toEqual([CHAT]);
  expect(communicationMethodToContactInfoRoles("both", switchHotline(withHotline, false))).toEqual(all);

  const chosenSince = communicationMethodToContactInfoRoles("both", withHotline);
  expect(switchHotline(chosenSince, false)).toEqual([CHAT, PHONE]);
});
