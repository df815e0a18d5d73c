import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { ChatNotice, ChatUnavailableScreen } from "../components/ChatUnavailable";
import { withConnectionCover } from "../components/withConnectionCover";
import { useAskForReview, useAutoTrackChatClose, useHandleChatRoomFocus } from "../hooks";
import { useAutoSetActiveChatRoom, useFreshAd, useIsRoomOfOthers } from "../room/activeRoom";
import { ChatKeyboardWrapper } from "../room/ChatKeyboardWrapper";
import { ChatLoader } from "../room/ChatLoader";
import { ChatInput } from "../room/composer/ChatInput";
import { ChatDrawer } from "../room/drawer/ChatDrawer";
import { ChatHeader } from "../room/header/ChatHeader";
import { ChatRoomInteractionProvider } from "../room/interaction";
import { ChatRoom } from "../room/list/ChatRoom";

function Conversation() {
  const room = useAutoSetActiveChatRoom();
  useFreshAd();
  useHandleChatRoomFocus(room?.xid);
  useAskForReview(room?.xid);
  useAutoTrackChatClose();
  const isOfOthers = useIsRoomOfOthers(room);
  if (!room) {
    return <ChatLoader />;
  }
  if (isOfOthers) {
    return (
      <Screen header={<BackHeader title="" />}>
        <ChatNotice message={_("This conversation is not in your account.")} />
      </Screen>
    );
  }
  return (
    <ChatKeyboardWrapper>
      <ChatHeader contactXID={room.contactXID} />
      <ChatRoom
        roomXID={room.xid}
        draftRoomXID={room.xid === null ? room.draftXID : undefined}
        adXID={room.adXID}
      />
      <ChatInput />
      <ChatDrawer />
    </ChatKeyboardWrapper>
  );
}

const GuardedRoom = withConnectionCover(Conversation, ChatUnavailableScreen);

export default function ChatRoomScreen() {
  return (
    <ChatRoomInteractionProvider>
      <GuardedRoom />
    </ChatRoomInteractionProvider>
  );
}
