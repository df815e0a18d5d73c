import { beforeEach, expect, jest, test } from "@jest/globals";
import { act, render } from "@testing-library/react-native";
import { View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { ListViewTypes } from "src/core";
import type { ListRow } from "src/listing/enhancers";
import { AdsList } from "src/listing/list/AdsList";
import { SearchStateConstants } from "src/search/engine";
import { inAppFrame } from "./appFrame";
import { Scroller } from "./scroller";

const mockTallAd: { fail?: (reason: Error) => void } = {};
jest.mock("src/platform/displayAds", () => ({
  ...jest.requireActual<object>("src/platform/displayAds"),
  createNativeAdsManager: () => ({
    load: () => new Promise((_, fail) => void Object.assign(mockTallAd, { fail })),
  }),
}));
jest.mock("src/dfp/targeting/hooks", () => ({ useSearchTargetingParams: () => ({}) }));
jest.mock("src/dfp/components/useSearchedCategoryPath", () => ({ useSearchedCategoryPath: () => [] }));
jest.mock("src/api/fresh", () => ({ ...jest.requireActual<object>("src/api/fresh"), useFresh() {} }));
jest.mock("src/listing/layouts", () => ({ useCurrentListLayout: () => "list" }));
jest.mock("src/listing/list/SearchFooter", () => ({ SearchFooter: () => null }));
jest.mock("src/listing/hooks", () => ({
  useSearchResults: (rows: unknown[]) => ({ getAllData: () => rows }),
}));

const HEIGHT = 150;
const rows = Array.from({ length: 40 }, (_, index): ListRow => {
  const renderHeader = () => <View testID={`row ${index}`} style={{ height: HEIGHT }} />;
  return index === 14
    ? { viewType: ListViewTypes.INTERSCROLLER }
    : { viewType: ListViewTypes.LIST_HEADER, renderHeader };
});
const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 700 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

beforeEach(() => void jest.useFakeTimers());

test.each([
  ["still to come folds", 1900, ["row 12 at -100", "row 13 at 50", "row 15 at 200"]],
  ["already passed leaves the results in their place", 3000, ["interscroller at -900", "row 15 at 600"]],
])("a tall ad that has nothing to show and is %s", async (_case, offset, seen) => {
  const store = legacy_createStore(() => ({ [SearchStateConstants.REDUCER_NAME]: {} }));
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={METRICS}>
        <AdsList headerHeight={HEIGHT} initialElements={rows} />
      </SafeAreaProvider>
    </Provider>,
    inAppFrame,
  );
  const scroller = new Scroller("recyclerList");
  await scroller.settle();
  await scroller.drag(offset);
  await act(async () => mockTallAd.fail?.(new Error("no-fill")));
  await scroller.settle();
  expect(scroller.look().slice(0, seen.length)).toEqual(seen);
});
