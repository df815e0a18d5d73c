import { runSaga } from "redux-saga";
import { goBack, MainRoutes, navigate, replaceLastScreens } from "src/navigation";
import { recordNavigation } from "src/navigation/testing";
import { beforeEach, expect, it } from "vitest";
import { markModalAsOpened, resetModalsState, toggleModalVisibility } from "./actions";
import { type LoadingCover, openResourceLoadingModal, withLoadingModal } from "./loadingCover";
import { modalsReducer } from "./reducer";
import { selectIsModalVisible, selectWasModalOpened } from "./selectors";

let names: () => string[];

beforeEach(() => {
  names = recordNavigation().stack;
});

it("removes its own cover and leaves what was opened meanwhile", () => {
  const cover = openResourceLoadingModal();
  const other = openResourceLoadingModal();
  navigate(MainRoutes.NOTIFICATION_CENTER);
  cover.close();
  expect(names()).toEqual(["tab", "resourceLoadingModal", "notificationCenter"]);
  expect([cover.isOpen(), other.isOpen()]).toEqual([false, false]);
  other.replace("map");
  cover.close();
  other.close();
  expect(names()).toEqual(["tab", "map", "notificationCenter"]);
});

it("tells the worker that the user has left, and takes nobody anywhere then", () => {
  const cover = openResourceLoadingModal();
  goBack();
  expect(cover.isOpen()).toBe(false);
  cover.replace("map");
  expect(names()).toEqual(["tab"]);
});

it("goes on beneath a page that was opened above it", () => {
  const cover = openResourceLoadingModal();
  navigate(MainRoutes.NOTIFICATION_CENTER);
  cover.leave(replaceLastScreens("map", 1));
  cover.leave(replaceLastScreens("sell", 1));
  expect(names()).toEqual(["tab", "map", "notificationCenter"]);
});

it("closes the cover when the worker fails or is cancelled", async () => {
  const failing = runSaga({ onError: () => {} }, () =>
    withLoadingModal("Loading...", function* fail() {
      expect(names()).toEqual(["tab", "loadingModal"]);
      yield* [];
      throw new Error("offline");
    }),
  );
  await expect(failing.toPromise()).rejects.toThrow("offline");
  expect(names()).toEqual(["tab"]);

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
