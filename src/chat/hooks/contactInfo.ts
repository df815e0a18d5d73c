import { useMemo } from "react";
import { useLatestAd } from "src/api/latestAds";
import { readEach } from "src/core";
import { transformFullAd } from "src/domain";
import { useChatSDK } from "../client";

/** A room's contact, and its ad as the app's own record. An ad that can't be read counts as one that failed to load. */
export function useRoomContactInfo(address: { adXID?: string; contactXID?: string }) {
  const info = useChatSDK().useRoomContactInfo(address);
  const ad = useLatestAd(useMemo(() => readEach(info.ad ? [info.ad] : [], transformFullAd)[0], [info.ad]));
  return useMemo(() => ({ ...info, ad, error: info.error ?? (info.ad && !ad) }), [info, ad]);
}

export function useActiveChatRoomContactInfo() {
  const room = useChatSDK().useActiveRoom();
  return useRoomContactInfo({ adXID: room?.adXID, contactXID: room?.contactXID });
}
