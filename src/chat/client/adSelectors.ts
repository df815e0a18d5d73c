import { createSelector } from "reselect";
import { transformFullAd } from "src/domain";
import { getChatSDK } from "./ChatSDKLoader";

/** The ads of rooms as the app's own records. To be built only once the client is set up. */

export const buildSelectActiveRoomAd = () =>
  createSelector([getChatSDK().selectActiveRoomAd], (ad) => (ad ? transformFullAd(ad) : null));

export const buildSelectAdByRoomXID = () =>
  createSelector([getChatSDK().buildSelectAdByRoomXID()], (ad) => ad && transformFullAd(ad));
