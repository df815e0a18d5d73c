import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackRouter,
} from "@react-navigation/native";
import { runSaga } from "redux-saga";
import type { ActionBuilder } from "src/navigation";
import { beforeEach, expect, it, vi } from "vitest";
import { markModalAsOpened, resetModalsState, toggleModalVisibility } from "./actions";
import { type LoadingCover, openResourceLoadingModal, withLoadingModal } from "./loadingCover";
import { modalsReducer } from "./reducer";
import { selectIsModalVisible, selectWasModalOpened } from "./selectors";

const routeNames = ["search", "chat", "loadingModal", "resourceLoadingModal", "map"];
const options = { routeNames, routeParamList: {}, routeGetIdList: {} };
const router = StackRouter({});
let state: NavigationState;

const dispatch = (action: NavigationAction) => {
  const next = router.getStateForAction(state as never, action as never, options);
  state = router.getRehydratedState((next ?? state) as never, options);
};
const names = () => state.routes.map(({ name }) => name);

vi.mock("src/navigation", async () => ({
  ...(await import("src/navigation/constants")),
  getRootState: () => state,
  navigationDispatch: (build: ActionBuilder) => dispatch({ ...build(state), target: state.key }),
}));

beforeEach(() => {
  state = router.getInitialState(options);
});

it("removes its own cover and leaves what was opened meanwhile", () => {
  const cover = openResourceLoadingModal();
  const other = openResourceLoadingModal();
  dispatch(CommonActions.navigate("chat"));
  cover.close();
  expect(names()).toEqual(["search", "resourceLoadingModal", "chat"]);
  expect([cover.isOpen(), other.isOpen()]).toEqual([false, true]);
  other.replace("map");
  cover.close();
  other.close();
  expect(names()).toEqual(["search", "map", "chat"]);
});

it("tells the worker that the user has left, and takes nobody anywhere then", () => {
  const cover = openResourceLoadingModal();
  dispatch(CommonActions.goBack());
  expect(cover.isOpen()).toBe(false);
  cover.replace("map");
  expect(names()).toEqual(["search"]);
});

it("closes the cover when the worker fails or is cancelled", async () => {
  const failing = runSaga({ onError: () => {} }, () =>
    withLoadingModal("Loading...", function* fail() {
      expect(names()).toEqual(["search", "loadingModal"]);
      yield* [];
      throw new Error("offline");
    }),
  );
  await expect(failing.toPromise()).rejects.toThrow("offline");
  expect(names()).toEqual(["search"]);

  const covers: LoadingCover[] = [];
  const endless = runSaga({}, () =>
    withLoadingModal("Loading...", function* wait(cover) {
      covers.push(cover);
      yield new Promise(() => {}) as never;
    }),
  );
  expect(covers[0]?.isOpen()).toBe(true);
  endless.cancel();
  expect(covers[0]?.isOpen()).toBe(false);
});

it("remembers which modals were shown in this run", () => {
  const start = modalsReducer(undefined, { type: "other" });
  expect(modalsReducer(start, { type: "other" })).toBe(start);
  const hidden = modalsReducer(start, toggleModalVisibility("walletTopUp", false));
  const modals = modalsReducer(hidden, markModalAsOpened("walletTopUp"));
  expect(modals.walletTopUp).toEqual({ wasOpened: true, isVisible: false });
  expect(selectWasModalOpened("safetyTips")({ modals })).toBe(false);
  expect(selectIsModalVisible("safetyTips")({ modals })).toBe(true);
  expect(modalsReducer(modals, resetModalsState())).toBe(start);
});
