import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "src/core";
import { useInertProps } from "src/generic";
import { keyboard } from "src/platform/keyboard";
import { withChatGuardHOC } from "../client";
import { ChatUnavailableScreen } from "../components/ChatUnavailable";
import { ChatStatus } from "../constants";
import { useAskForReview, useAutoTrackChatClose, useHandleChatRoomFocus } from "../hooks";
import { useAutoSetActiveChatRoom } from "../room/activeRoom";
import { ChatKeyboardWrapper } from "../room/ChatKeyboardWrapper";
import { ChatLoader } from "../room/ChatLoader";
import { ChatInput } from "../room/composer/ChatInput";
import { ChatDrawer } from "../room/drawer/ChatDrawer";
import { ChatHeader } from "../room/header/ChatHeader";
import { ChatRoomInteractionProvider } from "../room/interaction";
import { ChatRoom } from "../room/list/ChatRoom";
import { selectChatStatus } from "../selectors";

function Conversation() {
  const room = useAutoSetActiveChatRoom();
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

/** A lost connection only covers the room, so that a running voice note and the place in the list outlast it. */
function CoveredWhileConnecting() {
  const isConnecting = useSelector(selectChatStatus) === ChatStatus.LOADING;
  useEffect(() => {
    if (isConnecting) {
      keyboard.dismiss();
    }
  }, [isConnecting]);
  return (
    <View style={styles.fill}>
      <View {...useInertProps(isConnecting)} style={styles.fill}>
        <Conversation />
      </View>
      {isConnecting && (
        <View style={StyleSheet.absoluteFill}>
          <ChatUnavailableScreen chatStatus={ChatStatus.LOADING} />
        </View>
      )}
    </View>
  );
}

const GuardedRoom = withChatGuardHOC(CoveredWhileConnecting, ChatUnavailableScreen, {
  guardOnly: [ChatStatus.BANNED, ChatStatus.UNAUTHENTICATED],
});

export default function ChatRoomScreen() {
  return (
    <ChatRoomInteractionProvider>
      <GuardedRoom />
    </ChatRoomInteractionProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
