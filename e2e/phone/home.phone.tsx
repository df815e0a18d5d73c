import { expect, jest, test } from "@jest/globals";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type ComponentType, type ReactNode, useImperativeHandle } from "react";
import { Animated, type ScrollView, StyleSheet, View } from "react-native";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { useScrollToTopOnFilterChange } from "src/explore/home/useScrollToTopOnFilterChange";
import { system } from "src/platform/system";

jest.mock("src/search/engine", () => ({
  getFilterCollection: (externalID: string) => ({ getFilterValue: () => ({ externalID }) }),
}));
jest.mock(
  "react-native/Libraries/ReactNative/ReactFabricPublicInstance/ReactFabricPublicInstanceUtils",
  () => ({ isPublicInstance: () => true }),
);
const { default: StickyHeader } = jest.requireActual<{
  default: ComponentType<{ scrollAnimatedValue: Animated.Value; onLayout(): void; children: ReactNode }>;
}>("react-native/Libraries/Components/ScrollView/ScrollViewStickyHeader");

const offset = new Animated.Value(0);

/** Android tells once of a jump to another place (ReactScrollView.kt), an iPhone twice (RCTScrollViewComponentView.mm). */
function scrollTo({ y }: { y: number }): void {
  for (const _event of system.isAndroid ? [1] : [1, 2]) {
    offset.setValue(y);
  }
}

function Home() {
  const scroller = useScrollToTopOnFilterChange();
  useImperativeHandle(scroller, () => ({ scrollTo }) as ScrollView);
  return (
    <StickyHeader scrollAnimatedValue={offset} onLayout={() => {}}>
      <View testID="header" />
    </StickyHeader>
  );
}

test("home's header can be pressed where it stands after another place was chosen", () => {
  jest.useFakeTimers();
  const store = legacy_createStore(
    (place: string = "Beirut", { to }: { type: string; to?: string }) => to ?? place,
  );
  render(
    <Provider store={store}>
      <Home />
    </Provider>,
  );
  const rest = () => act(() => jest.advanceTimersByTime(500));
  const readPressedPlace = () => StyleSheet.flatten(screen.root.props.style).transform;
  fireEvent(screen.root, "layout", { nativeEvent: { layout: { y: 60, height: 90 } } });
  rest();
  act(() => offset.setValue(500));
  rest();
  expect(readPressedPlace()).toEqual([{ translateY: 440 }]);

  act(() => void store.dispatch({ type: "choose", to: "Tripoli" }));
  rest();
  expect(readPressedPlace()).toEqual([{ translateY: 0 }]);
});
