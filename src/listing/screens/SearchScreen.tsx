import { useMemo } from "react";
import { ListViewTypes } from "src/core";
import { useSearchScreenInterstitial } from "src/dfp";
import { Screen } from "src/generic";
import { useRefineSearchFromNavigationParams } from "src/search";
import type { ListRow } from "../enhancers";
import { SearchHeader } from "../header/SearchHeader";
import { SearchListHeader, useSearchListHeaderHeight } from "../header/SearchListHeader";
import { useResultsNews, useSearchTitle } from "../header/titles";
import { useFeaturedBusinessWait, useLeaveSearchScreenAction } from "../hooks";
import { ListLayoutProvider } from "../layouts";
import { AdsList } from "../list/AdsList";
import { SaveSearchButton } from "../list/SaveSearchButton";

function Results() {
  useResultsNews(useSearchTitle());
  const { isWaiting, isMissed } = useFeaturedBusinessWait();
  const initialElements = useMemo(
    (): readonly ListRow[] => [
      {
        viewType: ListViewTypes.LIST_HEADER,
        renderHeader: () => <SearchListHeader withBusinesses={!isMissed} />,
      },
    ],
    [isMissed],
  );
  return (
    <AdsList
      initialElements={initialElements}
      headerHeight={useSearchListHeaderHeight()}
      holdsHitsBack={isWaiting}
    />
  );
}

export default function SearchScreen() {
  useLeaveSearchScreenAction();
  useSearchScreenInterstitial();
  useRefineSearchFromNavigationParams();
  return (
    <ListLayoutProvider>
      <Screen>
        <SearchHeader />
        <Results />
        <SaveSearchButton />
      </Screen>
    </ListLayoutProvider>
  );
}
