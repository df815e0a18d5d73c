import type { NavigationState } from "@react-navigation/native";
import { applyMiddleware, legacy_createStore } from "redux";
import createSagaMiddleware from "redux-saga";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { navigationRef } from "../service";
import { NavigationAnimationEndChanel, NavigationChannel, navigationSaga, registerLoaders } from ".";
import type { RouteHistory, RouteLoaderEntry } from "./types";

const calls: string[] = [];
let failing = "";

const recorded = (name: string) => (_params: object | undefined, history: RouteHistory) => {
  if (failing === name) {
    throw new Error(name);
  }
  calls.push(`${name} after ${history.at(-1)?.name ?? "nothing"}`);
};

const onReturn = { runOnBackAction: true };
const loaders: readonly RouteLoaderEntry[] = [
  { route: "explore", loader: recorded("replaced by a later entry") },
  { route: "explore", loader: recorded("home"), options: onReturn },
  {
    route: "myAccount",
    loaders: [{ worker: recorded("account") }, { worker: recorded("wallet"), options: onReturn }],
  },
  { route: "adDetailsSearch", loader: recorded("ad") },
  {
    route: "myAds",
    loader: recorded("my ads"),
    options: { runOnBackAction: (history, params) => "filter" in params && history.length > 0 },
  },
  { route: "chatRoom", loader: recorded("room"), options: { runAfterInteraction: true } },
];

const middleware = createSagaMiddleware();
legacy_createStore(() => null, applyMiddleware(middleware));
let task: { cancel(): void } | undefined;

const TABS = ["explore", "chat_inbox", "myAds", "myAccount"];

/** The tabs with their first and their focused one in the history, and screens above them. */
function showState(tab: string, screens: string[]): void {
  const history = [...new Set(["explore", tab])].map((key) => ({ type: "route", key }));
  const tabs = { type: "tab", stale: false, history, routes: TABS.map((name) => ({ key: name, name })) };
  const state = {
    type: "stack",
    routes: [
      { key: "tab", name: "tab", state: tabs },
      ...screens.map((key) => ({ key, name: key.split("-")[0] })),
    ],
  };
  vi.spyOn(navigationRef, "getRootState").mockReturnValue(state as unknown as NavigationState);
}

async function focus(tab: string, screens: string[] = [], params?: object): Promise<string[]> {
  calls.length = 0;
  showState(tab, screens);
  const key = screens.at(-1) ?? tab;
  NavigationChannel.put({ key, name: key.split("-")[0] ?? "", params });
  await vi.advanceTimersByTimeAsync(0);
  return [...calls];
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(navigationRef, "isReady").mockReturnValue(true);
  registerLoaders(loaders);
  task = middleware.run(navigationSaga);
});

afterEach(() => {
  task?.cancel();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test("loaders run on entering, on return as they ask to, and after another one has failed", async () => {
  expect(await focus("explore")).toEqual(["home after nothing"]);
  expect(await focus("explore", ["adDetailsSearch-1"])).toEqual(["ad after explore"]);
  expect(await focus("explore", ["adDetailsSearch-1", "adDetailsSearch-2"])).toEqual([
    "ad after adDetailsSearch",
  ]);
  expect(await focus("explore", ["adDetailsSearch-1"])).toEqual([]);
  expect(await focus("explore")).toEqual(["home after adDetailsSearch"]);
  failing = "account";
  expect(await focus("myAccount")).toEqual(["wallet after explore"]);
  failing = "";
  expect(await focus("chat_inbox")).toEqual([]);
  expect(await focus("myAccount")).toEqual(["account after chat_inbox", "wallet after chat_inbox"]);
  expect(await focus("chat_inbox")).toEqual([]);
  expect(await focus("myAccount")).toEqual(["wallet after chat_inbox"]);

  expect(await focus("myAds")).toEqual(["my ads after myAccount"]);
  await focus("explore");
  expect(await focus("myAds")).toEqual([]);
  expect(await focus("myAds", [], { filter: "active" })).toEqual(["my ads after myAds"]);

  failing = "ad";
  expect(await focus("myAds", ["adDetailsSearch-3"])).toEqual([]);
  failing = "";
  expect(await focus("explore")).toEqual(["home after myAds"]);
  expect(await focus("explore", ["adDetailsSearch-3"])).toEqual(["ad after explore"]);
  expect(await focus("explore", ["adDetailsSearch-1"])).toEqual(["ad after adDetailsSearch"]);
});

test("a loader that waits for the end of the transition waits no longer than a moment", async () => {
  expect(await focus("explore", ["chatRoom-1"])).toEqual([]);
  NavigationAnimationEndChanel.put("end");
  await vi.advanceTimersByTimeAsync(0);
  expect(calls).toHaveLength(1);

  expect(await focus("explore", ["chatRoom-2"])).toEqual([]);
  await vi.advanceTimersByTimeAsync(1_499);
  expect(calls).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(calls).toHaveLength(1);
});

test("a slow loader does not make the screens that were opened meanwhile start anew on return", async () => {
  const stack = ["chatRoom-3", "adDetailsSearch-4"];
  await focus("explore", stack.slice(0, 1));
  expect(await focus("explore", stack)).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1_500);
  expect(await focus("explore", [...stack, "adDetailsSearch-5"])).toEqual(["ad after adDetailsSearch"]);
  expect(await focus("explore", stack)).toEqual([]);
});
