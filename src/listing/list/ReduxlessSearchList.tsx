import { type ReactNode, useCallback, useLayoutEffect } from "react";
import { useDefaultListLayoutType } from "src/api/settings";
import { addTestID, type ListViewTypes, useSelector } from "src/core";
import type { SearchParams } from "src/domain";
import { type ReduxlessSearchOptions, useReduxlessSearch } from "src/search";
import type { SearchSettings } from "src/search/engine";
import { selectFontSizeModifier } from "src/theme";
import useLatestCallback from "use-latest-callback";
import { renderRow as renderCard } from "../cards";
import { isAdRow, type ListRow } from "../enhancers";
import { CardsList, type CardsListProps, type RowRenderer } from "./CardsList";
import { ListFailure } from "./ListFailure";
import { LoadingFooter } from "./LoadingFooter";

interface HitCounts {
  totalHitsNumber: number;
  allHitsCount: number | null;
}

export type CountedRowRenderer = (viewType: ListViewTypes, row: ListRow, counts: HitCounts) => ReactNode;

type ListProps = Omit<CardsListProps, "rows" | "renderRow" | "footer" | "onEndReached">;

interface ReduxlessSearchListProps extends ReduxlessSearchOptions, ListProps {
  /** Another object starts the list anew. */
  searchParams: SearchParams;
  searchOptions?: SearchSettings;
  /** Draws above the list. */
  renderHeader?: (totalHitsNumber: number) => ReactNode;
  /** Without it, every row is a card. */
  renderRow?: CountedRowRenderer;
}

/** Draws the rows that are cards, at the user's font size. */
export function useCardRenderer() {
  const fontSizeModifier = useSelector(selectFontSizeModifier);
  return useCallback(
    (viewType: ListViewTypes, row: ListRow) =>
      renderCard(viewType, isAdRow(row) ? row : null, fontSizeModifier),
    [fontSizeModifier],
  );
}

/** A list of ads with a search of its own, which leaves the user's current search alone. */
export function ReduxlessSearchList(props: ReduxlessSearchListProps) {
  const {
    searchParams,
    searchOptions,
    enhancers,
    initialElements,
    layoutType: wantedLayout,
    renderHeader,
    renderRow,
    ...list
  } = props;
  const defaultLayout = useDefaultListLayoutType();
  const layoutType = wantedLayout ?? defaultLayout;
  const { ads, loading, error, search, isFirstPage, totalHitsNumber, allHitsCount } = useReduxlessSearch({
    enhancers,
    layoutType,
    initialElements,
  });
  const renderCard = useCardRenderer();
  const renderAnyRow = useCallback<RowRenderer>(
    (viewType, row) => (renderRow ?? renderCard)(viewType, row, { totalHitsNumber, allHitsCount }),
    [renderRow, renderCard, totalHitsNumber, allHitsCount],
  );

  const startOver = useLatestCallback(() => void search({ ...searchParams, page: 1 }, searchOptions));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other parameters are the reason to start over
  useLayoutEffect(startOver, [searchParams]);

  const fetchNextPage = () => void search({ ...searchParams, page: undefined }, searchOptions);

  const failure = Boolean(error) && <ListFailure onRetry={fetchNextPage} />;
  return (
    <>
      {renderHeader?.(totalHitsNumber)}
      <CardsList
        {...addTestID("reduxlessSearchList")}
        {...list}
        rows={ads}
        renderRow={renderAnyRow}
        // A failed page leaves the list at its end: to go on asking would never stop.
        onEndReached={error ? undefined : fetchNextPage}
        footer={loading ? <LoadingFooter isFirstPage={isFirstPage} layoutType={layoutType} /> : failure}
      />
    </>
  );
}
