import { ConnectionStatus } from "../constants";
import { type PageData, PaginationUtils } from "../pagination";
import type { ByXID, ErrorState, PaginationMetadata } from "../types";
import { mapValues, patch } from "../utils";
import type { Handlers } from "./createReducer";

/** What the lists of rooms and those of messages have in common. */
interface Paged {
  pagination: ByXID<PaginationMetadata>;
}

type Change = (metadata: PaginationMetadata) => PaginationMetadata;

export function changeList<State extends Paged>(
  state: State,
  key: string,
  pageSize: number | undefined,
  change: Change,
): State {
  const metadata = state.pagination[key] ?? PaginationUtils.getDefaultMetadata(pageSize);
  return { ...state, pagination: { ...state.pagination, [key]: change(metadata) } };
}

export const startPage: Change = (metadata) => ({
  ...metadata,
  loading: true,
  error: undefined,
  isPageOutdated: false,
});

export const failPage =
  (error: ErrorState): Change =>
  (metadata) => ({ ...metadata, loading: false, error });

export const finishPage =
  (page: PageData): Change =>
  (metadata) => {
    const filled = {
      ...PaginationUtils.fillGapsWithPageData(metadata, page),
      loading: false,
      error: undefined,
    };
    return metadata.isPageOutdated ? PaginationUtils.addGapToMetadata(filled) : filled;
  };

const changeAllLists = <State extends Paged>(state: State, change: Change): State => ({
  ...state,
  pagination: mapValues(state.pagination, change),
});

export const createInterruptionHandlers = <State extends Paged>(): Handlers<State> => ({
  connectionStatusChanged(state, { status }) {
    if (status === ConnectionStatus.CONNECTED) {
      // What failed for want of a connection is worth asking for again at once.
      return changeAllLists(state, (metadata) => patch(metadata, { error: undefined }));
    }
    return status === ConnectionStatus.CONNECTING
      ? state
      : changeAllLists(state, PaginationUtils.addGapToMetadata);
  },
  // Towards "full" as well: a page that was loaded while headless has not been kept up to date.
  rpcSetSubscriptionModeRequest: (state) => changeAllLists(state, PaginationUtils.addGapToMetadata),
});
