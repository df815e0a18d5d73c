import { useMemo } from "react";
import { useLatestAd } from "src/api/latestAds";
import { transformFullAd } from "src/domain";
import { useChatSDK } from "../client";

/** A room's contact, and its ad as the app's own record. */
export function useRoomContactInfo(address: { adXID?: string; contactXID?: string }) {
  const info = useChatSDK().useRoomContactInfo(address);
  const ad = useLatestAd(useMemo(() => info.ad && transformFullAd(info.ad), [info.ad]));
  return useMemo(() => ({ ...info, ad }), [info, ad]);
}

export function useActiveChatRoomContactInfo() {
  const room = useChatSDK().useActiveRoom();
  return useRoomContactInfo({ adXID: room?.adXID, contactXID: room?.contactXID });
}
