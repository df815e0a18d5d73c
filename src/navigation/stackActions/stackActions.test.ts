import type { NavigationAction, NavigationState } from "@react-navigation/native";
import { expect, it } from "vitest";
import {
  closeLoginScreenAction,
  goToSearchAction,
  keepOnlyDeliveryListAction,
  replaceLastScreens,
  resetToDeepLinkingScreen,
} from ".";

const stack = (...names: string[]): NavigationState => ({
  key: "root",
  type: "stack",
  stale: false,
  routeNames: names,
  index: names.length - 1,
  routes: names.map((name, position) => ({ key: `${name}-${position}`, name })),
});

const routesOf = (action: NavigationAction) =>
  (action.payload as { routes: { name: string; key?: string; state?: unknown }[] }).routes;
const namesOf = (action: NavigationAction) => routesOf(action).map(({ name }) => name);

it.each([
  [
    "sign-in alone on the stack leaves the tabs",
    closeLoginScreenAction(stack("login", "codeVerification")),
    ["tab"],
  ],
  [
    "the interrupted page follows the sign-in",
    closeLoginScreenAction(stack("login"), { name: "chatRoom" }),
    ["tab", "chatRoom"],
  ],
  [
    "a new search replaces the last one",
    goToSearchAction(stack("tab", "searchScreen", "filtersScreen", "adDetailsSearch")),
    ["tab", "searchScreen"],
  ],
  [
    "delivery requests end above the buyer's orders",
    keepOnlyDeliveryListAction(stack("tab", "adDetailsSearch", "buyWithDelivery", "confirmDeliveryScreen")),
    ["tab", "adDetailsSearch", "buyingDeliveryOrdersList", "successDeliveryRequest"],
  ],
  [
    "as many as there are keeps the lowest",
    replaceLastScreens("sell", 2)(stack("tab", "map")),
    ["tab", "sell"],
  ],
  ["the only one is replaced", replaceLastScreens("sell", 1)(stack("tab")), ["sell"]],
])("%s", (_title, action, names) => {
  expect(namesOf(action)).toEqual(names);
});

it("refuses to replace more screens than there are", () => {
  expect(() => replaceLastScreens("sell", 3)(stack("tab", "map"))).toThrow(
    "screens number provided is more than",
  );
});

it("keeps one set of tabs when the page behind sign-in or a link is one of them", () => {
  const page = { name: "tab", params: { screen: "myAds", params: { filter: "active" } } };
  const inner = { routes: [{ name: "myAds", params: { filter: "active" } }] };
  expect(routesOf(closeLoginScreenAction(stack("tab", "map", "login"), page))).toMatchObject([
    { name: "tab", state: inner },
  ]);
  expect(routesOf(resetToDeepLinkingScreen(page.name, page.params))).toMatchObject([
    { name: "tab", state: inner },
  ]);
});

it("never puts one key on the stack twice", () => {
  const bought = keepOnlyDeliveryListAction(stack("tab")).payload as NavigationState;
  const again = routesOf(keepOnlyDeliveryListAction({ ...stack(), ...bought }));
  expect(again.map(({ key }) => key)).toEqual([
    "tab-0",
    "buyingDeliveryOrdersList",
    "successDeliveryRequest",
  ]);
});
