import { ListViewTypes } from "src/core";
import { useSearchScreenInterstitial } from "src/dfp";
import { Screen } from "src/generic";
import { useRefineSearchFromNavigationParams } from "src/search";
import type { ListRow } from "../enhancers";
import { SearchHeader } from "../header/SearchHeader";
import { SearchListHeader, useSearchListHeaderHeight } from "../header/SearchListHeader";
import { useLeaveSearchScreenAction } from "../hooks";
import { ListLayoutProvider } from "../layouts";
import { AdsList } from "../list/AdsList";
import { SaveSearchButton } from "../list/SaveSearchButton";

const INITIAL_ELEMENTS: readonly ListRow[] = [
  { viewType: ListViewTypes.LIST_HEADER, renderHeader: () => <SearchListHeader /> },
];

export default function SearchScreen() {
  useLeaveSearchScreenAction();
  useSearchScreenInterstitial();
  useRefineSearchFromNavigationParams();
  const headerHeight = useSearchListHeaderHeight();
  return (
    <ListLayoutProvider>
      <Screen>
        <SearchHeader />
        <AdsList initialElements={INITIAL_ELEMENTS} headerHeight={headerHeight} />
        <SaveSearchButton />
      </Screen>
    </ListLayoutProvider>
  );
}
