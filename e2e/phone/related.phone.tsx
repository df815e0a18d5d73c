import { expect, jest, test } from "@jest/globals";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { PageMemory } from "src/ad/page/memory";
import { RelatedAdsSection } from "src/ad/related/RelatedAdsSection";
import { ApplicationProvider } from "src/kit";
import { adjustStyles, vendoroLightTheme } from "src/theme";

jest.mock("src/ad/related/sections", () => ({
  selectIsSearchingRelatedAds: (ads: object[]) => ads.length === 0,
  selectRelatedAdsSections: (ads: object[]) => (ads.length > 0 ? [{ ads, searchParams: {} }] : ads),
}));
jest.mock("src/ad/hidden", () => ({ useLocalHiddenAds: () => [] }));
jest.mock("src/listing", () => ({
  CardListItemSize: {},
  SearchVerticalCardListItem: "Card",
  useAdCardWidth: () => 160,
}));

/** Android leads a strip that reads from the right to its start, and tells of it like of a finger's scrolling. */
const leadToStart = () =>
  fireEvent.scroll(screen.getByTestId("relatedAdsCarousel"), {
    nativeEvent: {
      contentOffset: { x: 330, y: 0 },
      contentSize: { width: 720, height: 200 },
      layoutMeasurement: { width: 390, height: 200 },
    },
  });

test("related ads begin with the first one, wherever the cards to come have stood", () => {
  const none: object[] = [];
  const store = legacy_createStore((_ads, { ads = none }: { type: string; ads?: object[] }) => ads);
  render(
    <Provider store={store}>
      <ApplicationProvider theme={vendoroLightTheme} styles={adjustStyles(0)}>
        <PageMemory>
          <RelatedAdsSection adExternalID="1" />
        </PageMemory>
      </ApplicationProvider>
    </Provider>,
  );
  leadToStart();
  const ads = [1, 2, 3, 4, 5].map((externalID) => ({ externalID: String(externalID) }));
  act(() => void store.dispatch({ type: "found", ads }));
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  fireEvent(screen.getByTestId("relatedAdsCarousel"), "contentSizeChange", 880, 200);
  expect(scrollTo).not.toHaveBeenCalled();
});
