import { expect, jest, test } from "@jest/globals";
import { secureStore } from "src/platform/secureStore";
import { system } from "src/platform/system";

/** Each text with which the phone has asked who is there. */
const mockQuestions: string[] = [];

interface MockOptions {
  keychainService?: string;
  requireAuthentication?: boolean;
  authenticationPrompt?: string;
}

/** Like the vaults of both systems: Android asks at each use of a guarded secret, an iPhone only where there is one already. */
jest.mock("expo-secure-store", () => {
  const vault = new Map<string, string>();
  const isIPhone = process.env.EXPO_OS === "ios";
  const place = (key: string, { keychainService = "app" }: MockOptions) => `${keychainService} ${key}`;
  const ask = ({ requireAuthentication, authenticationPrompt = "" }: MockOptions, isThere: boolean) => {
    if (requireAuthentication && (isThere || !isIPhone)) {
      mockQuestions.push(authenticationPrompt);
    }
  };
  return {
    getItem: () => null,
    setItem() {},
    async getItemAsync(key: string, options: MockOptions = {}) {
      if (key === "stuck") {
        return new Promise(() => {});
      }
      const value = vault.get(place(key, options)) ?? null;
      ask(options, value !== null);
      return value;
    },
    async setItemAsync(key: string, value: string, options: MockOptions = {}) {
      ask(options, vault.has(place(key, options)));
      vault.set(place(key, options), value);
    },
    deleteItemAsync: async (key: string, options: MockOptions = {}) => void vault.delete(place(key, options)),
  };
});

test("whoever types a password on an iPhone isn't asked for their face as well", async () => {
  const presence = { promptTitle: "Authenticate to login" };
  await secureStore.set("42", { username: "42", password: "first" }, presence);
  await secureStore.set("42", { username: "42", password: "second" }, presence);
  expect(mockQuestions).toHaveLength(system.isIOS ? 0 : 2);
  expect(await secureStore.get("42", presence)).toEqual({ username: "42", password: "second" });
  expect(mockQuestions).toHaveLength(system.isIOS ? 1 : 3);
});

test("a secret that the phone never hands out holds up no other one", async () => {
  await secureStore.set("7", { username: "7", password: "only" });
  void secureStore.get("stuck");
  expect(await secureStore.get("7")).toEqual({ username: "7", password: "only" });
});
