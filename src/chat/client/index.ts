export { buildSelectActiveRoomAd, buildSelectAdByRoomXID } from "./adSelectors";
export { ChatSDKLoader, getChatSDK, getChatSDKStatus, useChatSDK } from "./ChatSDKLoader";
export { useChatSDKStatus, useChatStatus, withChatGuardHOC, withChatGuardSaga } from "./guard";
