import { ChatUnavailableScreen } from "../components/ChatUnavailable";
import { withConnectionCover } from "../components/withConnectionCover";
import { useAskForReview, useAutoTrackChatClose, useHandleChatRoomFocus } from "../hooks";
import { useAutoSetActiveChatRoom, useFreshAd } from "../room/activeRoom";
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
  if (!room) {
    return <ChatLoader />;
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
