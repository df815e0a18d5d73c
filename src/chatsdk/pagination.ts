import { DEFAULT_PAGE_SIZE } from "./constants";
import type { DataSlice, PageRequest, PaginationMetadata, RoomsQuery } from "./types";

export interface PageData extends PageRequest {
  hasMorePages: boolean;
  itemsTimestamps: readonly number[];
}

const getDefaultMetadata = (pageSize?: number): PaginationMetadata => ({
  pageSize: pageSize || DEFAULT_PAGE_SIZE,
  loading: false,
  dataGaps: [0],
  dataSlices: [],
});

/** The last item before the newest stretch that was missed. The gap 0 only stands for all that is older. */
const getHole = ({ dataGaps }: PaginationMetadata) => dataGaps.at(-1) || undefined;

const hasGaps = ({ dataGaps }: PaginationMetadata) => dataGaps.length > 0;

/** Live updates were interrupted: anything newer than what is loaded may be missing. */
function addGapToMetadata(metadata: PaginationMetadata): PaginationMetadata {
  const gap = metadata.dataSlices.at(-1)?.newest ?? 0;
  return {
    ...metadata,
    dataGaps: [...new Set([...metadata.dataGaps, gap])].sort((one, other) => one - other),
    newestPageLoaded: false,
    isPageOutdated: metadata.loading,
  };
}

function buildNextPageRequestData(metadata: PaginationMetadata): PageRequest | undefined {
  if (metadata.loading || !hasGaps(metadata)) {
    return undefined;
  }
  return {
    pageSize: metadata.pageSize,
    after: metadata.dataGaps[0] || undefined,
    before: metadata.newestPageLoaded ? metadata.dataSlices.at(-1)?.oldest : undefined,
  };
}

function addDataSliceToMetadata(metadata: PaginationMetadata, slice: DataSlice): PaginationMetadata {
  if (!slice.oldest && !slice.newest) {
    return metadata;
  }
  const dataSlices: DataSlice[] = [];
  for (const next of [...metadata.dataSlices, slice].sort((one, other) => one.oldest - other.oldest)) {
    const current = dataSlices.at(-1);
    if (current && next.oldest <= current.newest) {
      current.newest = Math.max(current.newest, next.newest);
    } else {
      dataSlices.push({ ...next });
    }
  }
  return { ...metadata, dataSlices };
}

/** A page covers everything up to `before`, also when the item that stood there has moved on since. */
function sliceOf({ itemsTimestamps, before }: PageData): DataSlice {
  return itemsTimestamps.length === 0
    ? { oldest: 0, newest: 0 }
    : { oldest: Math.min(...itemsTimestamps), newest: before || Math.max(...itemsTimestamps) };
}

function fillGapsWithPageData(metadata: PaginationMetadata, page: PageData): PaginationMetadata {
  const { after = 0, before, hasMorePages } = page;
  const slice = sliceOf(page);
  const { dataSlices } = addDataSliceToMetadata(metadata, slice);
  const isCovered = (gap: number) =>
    (!before || gap <= before) && (hasMorePages ? gap > after && gap > slice.oldest : gap >= after);
  const isInsideSlice = (gap: number) =>
    dataSlices.some(({ oldest, newest }) => oldest < gap && gap < newest);
  const dataGaps = metadata.dataGaps.filter((gap) => !isCovered(gap) && !isInsideSlice(gap));
  const newestPageLoaded = !before || dataGaps.every((gap) => gap <= before);
  return { ...metadata, dataSlices, dataGaps, newestPageLoaded };
}

/** Which stretches of a list that pages backwards in time are loaded, and where items may be missing. */
export const PaginationUtils = {
  getDefaultMetadata,
  getHole,
  hasGaps,
  addGapToMetadata,
  buildNextPageRequestData,
  fillGapsWithPageData,
  addDataSliceToMetadata,
};

/** Stands for the record of a list that nobody has asked for yet. */
export const DEFAULT_METADATA = getDefaultMetadata();

export function serializeRoomsQueryForPagination({
  roles,
  isImportant,
  isUnread,
  adXID,
}: RoomsQuery): string {
  return [
    "roles",
    [...roles].sort().join(",") || "all",
    ...(isImportant ? ["important"] : []),
    ...(isUnread ? ["unread"] : []),
    ...(adXID ? ["ad", adXID] : []),
  ].join("|");
}
