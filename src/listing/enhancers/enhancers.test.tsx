import { renderToStaticMarkup } from "react-dom/server";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { FilterValues, ListLayoutType, ListViewTypes, Resource } from "src/core";
import { AdContactInfoRole, AdProduct, type LiteAd, type Location } from "src/domain";
import { initialSearchState, ObjectExactFilter, PageFilter, type SearchState } from "src/search/engine";
import { createPaidFirstWithFallbackSlottingConfig } from "src/search/slots";
import { editionSettings } from "src/vendoro/settings";
import { describe, expect, it } from "vitest";
import { isAdRow, type ListRow, useEnhancedHits, useLocalHiddenAdsEnhancer } from ".";

interface Case {
  ads: LiteAd[];
  search?: Partial<SearchState>;
  display?: { initialIndex: number; step: number };
  hidden?: string[];
  user?: string;
  initialElements?: ListRow[];
  layoutType?: ListLayoutType;
}

const header: ListRow = { viewType: ListViewTypes.LIST_HEADER };
const { ELITE, FEATURED } = AdProduct;

const ad = (externalID: string, rest: object = {}) => ({ externalID, requestIndex: 0, ...rest }) as LiteAd;

/** "1", "2", … */
const ads = (from: number, to: number, rest?: object) =>
  Array.from({ length: to - from + 1 }, (_, index) => ad(String(from + index), rest));

interface ListProps extends Required<Pick<Case, "ads" | "initialElements">>, Pick<Case, "layoutType"> {
  onRows: (rows: ListRow[]) => void;
}

function List({ ads: hits, initialElements, layoutType, onRows }: ListProps) {
  const enhancers = [useLocalHiddenAdsEnhancer(), ...(editionSettings.searchHitsEnhancers ?? [])];
  onRows(useEnhancedHits(initialElements, hits, enhancers, layoutType));
  return null;
}

function showRows({
  ads: hits,
  search,
  display,
  hidden,
  user,
  initialElements = [header],
  layoutType,
}: Case) {
  const store = legacy_createStore(() => ({
    algolia: { ...initialSearchState, loaded: true, content: { nbHits: hits.length, nbPages: 2 }, ...search },
    session: { userProfile: { external_id: user } },
    [Resource.LOCAL_HIDDEN_ADS]: { data: hidden },
    [Resource.REMOTE_CONFIG]: { data: { DFPDisplayConfig: display } },
  }));
  let shown: ListRow[] = [];
  const keep = (rows: ListRow[]) => {
    shown = rows;
  };
  renderToStaticMarkup(
    <Provider store={store}>
      <List ads={hits} initialElements={initialElements} layoutType={layoutType} onRows={keep} />
    </Provider>,
  );
  return shown;
}

const NAMES: Partial<Record<ListViewTypes, string>> = {
  [ListViewTypes.LIST_HEADER]: "header",
  [ListViewTypes.ELITE_ADS_SECTION_HEADER]: "elite:",
  [ListViewTypes.FEATURED_ADS_SECTION_HEADER]: "featured:",
  [ListViewTypes.INTERSCROLLER]: "interscroller",
  [ListViewTypes.EXPAND_YOUR_SEARCH]: "expand",
  [ListViewTypes.FALLBACK_SLOTS_SEPARATOR]: "|",
};

/** The rows as text: ads by their identifiers, display ads as "#0", "#1", … */
const outline = (rows: readonly ListRow[]) =>
  rows
    .map((row) => {
      if (isAdRow(row)) {
        return row.externalID;
      }
      return "index" in row ? `#${row.index}` : NAMES[row.viewType];
    })
    .join(" ");

const lastPage = { content: { nbHits: 5, nbPages: 1 } };

describe("the search results of the edition", () => {
  it.each<[string, Case, string]>([
    [
      "sections and display ads on a full page",
      { ads: [...ads(1, 3, { product: ELITE }), ...ads(4, 11, { product: FEATURED }), ...ads(12, 23)] },
      "header elite: 1 2 #0 3 featured: 4 5 6 7 8 9 10 #1 11 12 13 14 interscroller 15 16 17 18 #2 19 20 21 22 23",
    ],
    [
      "a display ad for an ad that is missing",
      { ads: [ad("1", { product: ELITE }), ad("2", { product: FEATURED }), ...ads(3, 9)] },
      "header elite: 1 featured: 2 #0 3 4 5 6 7 8 9 #1",
    ],
    [
      "no display ad between a heading and its only ad",
      { ads: [ad("1", { product: FEATURED })] },
      "header featured: 1 #0",
    ],
    [
      "no heading within the ordinary ads",
      { ads: [ad("1"), ad("2", { product: ELITE }), ad("3", { product: FEATURED }), ad("4")] },
      "header 1 2 #0 3 4",
    ],
    [
      "the offer to search wider at the end",
      { ads: ads(1, 5), search: lastPage },
      "header 1 2 #0 3 4 5 expand",
    ],
    [
      "the end that the page limit sets",
      {
        ads: ads(1, 1),
        search: {
          content: { nbHits: 9999, nbPages: 99 },
          settings: { maxPageAllowed: 50 },
          filters: { page: new PageFilter({ value: 50 }).serialize() },
        },
      },
      "header 1 expand",
    ],
    [
      "nothing but the screen's own rows without hits",
      { ads: [], initialElements: [header, header, header], search: { content: { nbHits: 0, nbPages: 0 } } },
      "header header header",
    ],
    [
      "display ads where the remote settings want them",
      { ads: ads(1, 9), display: { initialIndex: 4, step: 3 } },
      "header 1 2 3 4 #0 5 6 7 #1 8 9",
    ],
    [
      "senseless remote settings",
      { ads: ads(1, 4), display: { initialIndex: -1, step: -0.5 } },
      "header 1 2 #0 3 4",
    ],
    [
      "no hidden ads, which count for no display ad either",
      { ads: ads(1, 4), hidden: ["1"] },
      "header 2 3 #0 4",
    ],
    [
      "an ad once for each slot",
      { ads: [ad("1"), ad("2"), ad("1"), ad("1", { requestIndex: 1 })] },
      "header 1 2 #0 1",
    ],
  ])("show %s", (_, input, expected) => {
    const stored = [...input.ads];
    expect(outline(showRows(input))).toBe(expected);
    expect(input.ads).toEqual(stored);
  });

  const beirut = {
    externalID: "2-x",
    level: 2,
    hierarchy: [0, 1, 2].map((level) => ({ externalID: `${level}-x`, level })),
  } as Location;
  const inBeirut: Partial<SearchState> = {
    filters: {
      place: new ObjectExactFilter({ attribute: FilterValues.location, value: beirut }).serialize(),
    },
    settings: {
      slotRules: createPaidFirstWithFallbackSlottingConfig({
        indexName: "ads",
        searchParams: { location: beirut },
        hitsPerSlot: [23],
        cityLevel: 2,
      }),
    },
  };
  const elsewhere = { requestIndex: 1 };

  it.each<[string, Case, string]>([
    ["in between", { ads: [...ads(1, 1), ...ads(2, 3, elsewhere)], search: inBeirut }, "header 1 | 2 #0 3"],
    [
      "with promoted ones under no other heading",
      {
        ads: [...ads(1, 1, { product: FEATURED }), ...ads(2, 3, { ...elsewhere, product: ELITE })],
        search: inBeirut,
      },
      "header featured: 1 | 2 #0 3",
    ],
    [
      "not before a last row",
      { ads: [...ads(1, 1), ...ads(2, 2, elsewhere)], search: inBeirut, initialElements: [] },
      "1 2",
    ],
    ["not before the first row", { ads: ads(1, 2, elsewhere), search: inBeirut, initialElements: [] }, "1 2"],
    [
      "not without a place",
      { ads: [...ads(1, 1), ...ads(2, 3, elsewhere)], search: { ...inBeirut, filters: {} } },
      "header 1 2 #0 3",
    ],
  ])("part the place's ads from those around it: %s", (_, input, expected) => {
    expect(outline(showRows(input))).toBe(expected);
  });

  const price = { price: 5 };
  const subtitle = { extraFields: { year: 2020 } };
  const delivery = {
    isDeliverable: true,
    contactInfo: { roles: [AdContactInfoRole.SHOW_BUY_WITH_DELIVERY_ON_SEARCH] },
  };
  const { HORIZONTAL, VERTICAL, FULL_SCREEN } = ListLayoutType;

  it.each<[string, ListLayoutType | undefined, object[], (keyof typeof ListViewTypes)[]]>([
    [
      "list",
      undefined,
      [
        price,
        { ...price, ...subtitle },
        { ...price, ...subtitle, isSellerVerified: true },
        { product: ELITE },
      ],
      [
        "SMALL_HORIZONTAL_CARD_ITEM",
        "MEDIUM_HORIZONTAL_CARD_ITEM",
        "LARGE_HORIZONTAL_CARD_ITEM",
        "GIANT_HORIZONTAL_CARD_ITEM",
      ],
    ],
    [
      "list with delivery, but not from oneself",
      HORIZONTAL,
      [
        { product: ELITE, ...delivery },
        { product: ELITE, ...delivery, userExternalID: "me" },
      ],
      ["LARGE_HORIZONTAL_CARD_ITEM", "GIANT_HORIZONTAL_CARD_ITEM"],
    ],
    ["mosaic", VERTICAL, [{}, price], ["MEDIUM_VERTICAL_CARD_ITEM", "MEDIUM_VERTICAL_CARD_ITEM"]],
    [
      "mosaic with a subtitle",
      VERTICAL,
      [subtitle, {}],
      ["LARGE_VERTICAL_CARD_ITEM", "LARGE_VERTICAL_CARD_ITEM"],
    ],
    [
      "full screen",
      FULL_SCREEN,
      [{ product: ELITE }, {}],
      ["GIANT_FULL_SCREEN_CARD", "LARGE_FULL_SCREEN_CARD"],
    ],
  ])("draw cards as large as they need to be: %s", (_, layoutType, details, expected) => {
    const hits = details.map((rest, index) => ad(String(index), rest));
    const cards = showRows({ ads: hits, layoutType, user: "me" }).filter(isAdRow);
    expect(cards.map(({ viewType }) => viewType)).toEqual(expected.map((name) => ListViewTypes[name]));
  });

  it("leave the stored ads alone, and give another row only when its size changes", () => {
    const ads = [Object.freeze(ad("1"))];
    const firstCard = (layoutType: ListLayoutType) => showRows({ ads, layoutType }).find(isAdRow);
    expect(firstCard(HORIZONTAL)).toBe(firstCard(HORIZONTAL));
    expect(firstCard(VERTICAL)).not.toBe(firstCard(HORIZONTAL));
  });
});
