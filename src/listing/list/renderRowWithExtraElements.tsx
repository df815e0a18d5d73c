import type { ReactNode } from "react";
import { ListViewTypes } from "src/core";
import { Interscroller, SearchBanner } from "src/dfp";
import { ExpandYourSearchFooter } from "src/filters";
import { renderRow } from "../cards";
import { isAdRow, type ListRow } from "../enhancers";
import { NoResults } from "./NoResults";
import {
  EliteAdsSectionHeader,
  FallbackSlotsSeparator,
  FeaturedAdsSectionHeader,
  NormalAdsListHeader,
} from "./sectionHeaders";

export function renderRowWithExtraElements(
  viewType: ListViewTypes,
  row: ListRow,
  fontSizeModifier: number,
): ReactNode {
  if (isAdRow(row)) {
    return renderRow(viewType, row, fontSizeModifier);
  }
  switch (row.viewType) {
    case ListViewTypes.LIST_HEADER:
      return row.renderHeader?.();
    case ListViewTypes.INTERSCROLLER:
      return <Interscroller />;
    case ListViewTypes.BANNER:
      return <SearchBanner slotIndex={row.index} visualisation={row.visualisation} />;
    case ListViewTypes.NORMAL_ADS_SECTION_HEADER:
      return <NormalAdsListHeader />;
    case ListViewTypes.ELITE_ADS_SECTION_HEADER:
      return <EliteAdsSectionHeader />;
    case ListViewTypes.FEATURED_ADS_SECTION_HEADER:
      return <FeaturedAdsSectionHeader />;
    case ListViewTypes.FALLBACK_SLOTS_SEPARATOR:
      return <FallbackSlotsSeparator />;
    case ListViewTypes.EXPAND_YOUR_SEARCH:
      return <ExpandYourSearchFooter />;
    case ListViewTypes.NO_RESULTS:
      return <NoResults />;
    default:
      return renderRow(viewType, null, fontSizeModifier);
  }
}
