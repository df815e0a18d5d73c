import { DEFAULT_METADATA, PaginationUtils } from "../pagination";
import type { InRoom, PageRequest } from "../types";
import { createThunk } from "./createThunk";

const NEWEST_PAGE_SIZE = 20;

export const loadRecentMessages = createThunk(async ({ rpc }, request: InRoom<PageRequest>) => {
  await rpc.run("loadRecentMessages", { request });
});

export const loadMoreMessages = createThunk(
  async ({ run, getState }, { roomXID, pageSize }: { roomXID?: string | null; pageSize?: number }) => {
    if (!roomXID) {
      return;
    }
    const page = PaginationUtils.buildNextPageRequestData(
      getState().messages.pagination[roomXID] ?? DEFAULT_METADATA,
    );
    if (page) {
      await run(loadRecentMessages({ ...page, roomXID, pageSize }));
    }
  },
);

export const loadActiveRoomNewestMessages = createThunk(async ({ run, getState }) => {
  const {
    rooms: { activeRoomXID },
    messages,
  } = getState();
  if (activeRoomXID && !messages.pagination[activeRoomXID]?.newestPageLoaded) {
    await run(loadMoreMessages({ roomXID: activeRoomXID, pageSize: NEWEST_PAGE_SIZE }));
  }
});
