import type { MessageType, RoomMemberRole } from "src/chatsdk/constants";
import type { NexilState, TrackingActions } from "src/chatsdk/types";
import type { MainRoutes, ModalRoutes } from "src/navigation/constants";
import type { ChatSDKStatus, ChatStatus, TrackChatAction } from "./constants";

/** What a guard tells its fallback. */
export type GuardedStatus = ChatStatus | ChatSDKStatus;

export interface GuardOptions {
  /** In place of "banned", "unauthenticated" and "loading". Maintenance and a client that is not set up always count. */
  guardOnly?: readonly GuardedStatus[];
}

export type TrackChatMessageAction = {
  type: typeof TrackChatAction.TRACK_CHAT_MESSAGE;
  /** What the service answered; nothing when the send failed. */
  trackingActions?: TrackingActions;
  message: MessageType;
  roomXID?: string | null;
  adXID?: string;
  myRole?: RoomMemberRole;
};

declare module "src/core/state/types" {
  interface RootState {
    nexil: NexilState;
  }
}

/** What an action of this creator carries. */
export type PayloadOf<Creator extends (...args: never[]) => object> = Omit<ReturnType<Creator>, "type">;

export interface ChatImage {
  messageXID: string;
  url: string;
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CHAT_ROOM]: { adXID: string; contactXID: string; create?: boolean };
    [ModalRoutes.CHAT_GALLERY_MODAL]: { images: readonly ChatImage[]; selectedImageIndex: number };
    [ModalRoutes.CHAT_EXTERNAL_LINK_MODAL]: { link: string };
  }
}
