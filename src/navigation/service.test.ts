import { type NavigationState, StackRouter } from "@react-navigation/native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { InitialNavigationService, locateRoute, navigate, navigationRef } from "./service";
import { resetToNoInternetScreen } from "./stackActions";

const router = StackRouter({});
const names = ["tab", "categories", "map", "noInternet"];
const options = { routeNames: names, routeParamList: {}, routeGetIdList: {} };
let state: ReturnType<typeof router.getInitialState>;

beforeEach(() => {
  state = router.getInitialState(options);
  vi.spyOn(navigationRef, "isReady").mockReturnValue(true);
  vi.spyOn(navigationRef, "getRootState").mockImplementation(() => state as NavigationState);
  vi.spyOn(navigationRef, "dispatch").mockImplementation((given) => {
    const action = typeof given === "function" ? given(state as NavigationState) : given;
    const next = router.getStateForAction(state, action as never, options);
    state = router.getRehydratedState(next ?? state, options);
  });
});

afterEach(() => {
  vi.restoreAllMocks();
});

const opened = () => state.routes.map(({ name, params }) => [name, params]);

test("navigating to an open route returns to it and closes what lies above", () => {
  navigate("map", { radius: 1 });
  navigate("categories");
  navigate("map", { radius: 2 });
  expect(opened()).toEqual([
    ["tab", undefined],
    ["map", { radius: 2 }],
  ]);
});

test("a key tells two screens of one route apart", () => {
  navigate("categories", { slug: "a" }, "a");
  navigate("categories", { slug: "b" }, "b");
  navigate("map");
  expect(opened()).toHaveLength(4);
  navigate("categories", { slug: "a", again: true }, "a");
  expect(opened()).toEqual([
    ["tab", undefined],
    ["categories", { slug: "a", again: true }],
  ]);
  expect(state.routes[1]?.key).toBe("a");
});

test("a tab opens with the tabs while they are closed, and by its name while they are open", () => {
  const params = { filter: "active" };
  expect(locateRoute("myAds", params)).toEqual({ name: "tab", params: { screen: "myAds", params } });
  const tabs = { stale: false, type: "tab", routeNames: ["explore", "myAds"], routes: [] };
  state = { ...state, routes: [{ ...state.routes[0], state: tabs }] } as unknown as typeof state;
  expect(locateRoute("tab", { screen: "myAds", params })).toEqual({ name: "myAds", params });
  expect(locateRoute("tab", { screen: "protool" })).toEqual({ name: "tab", params: { screen: "protool" } });
});

test("the last navigation asked for too early happens once", () => {
  const service = new InitialNavigationService();
  const hideSplash = vi.spyOn(service, "hideBootSplash").mockReturnValue();
  expect(service.isInitialRoute()).toBe(false);
  service.action = () => {
    throw new Error("was replaced");
  };
  service.action = resetToNoInternetScreen;
  expect(service.isInitialRoute()).toBe(true);
  service.navigate();
  expect(opened()).toEqual([["noInternet", undefined]]);
  expect(hideSplash).toHaveBeenCalledWith({ fade: true });
  expect(service.isInitialRoute()).toBe(false);
});
