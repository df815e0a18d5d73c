import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { RoomModel } from "src/chatsdk";
import { _ } from "src/core";
import { Subject, type Theme, Touchable, useThemedStyles } from "src/kit";
import { useNavigateToChatRoom } from "src/navigation";
import { Dimensions } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType, useTrackEvent } from "src/tracking";
import { useChatSDK } from "../../client";
import { ChatOptionsButton } from "../../components/ChatOptionsButton";
import { showChatFailure } from "../../failureToast";
import { useDeleteRoom, useRoomContactInfo } from "../../hooks";
import { ChatRoomImage } from "./ChatRoomImage";
import { RoomDetails } from "./RoomDetails";

const OPEN_EVENT = createScreenTrackingEvent(PageType.CHAT, EventName.CHAT_OPEN_CONVERSATION);

function ListItemOptions({ room }: { room: RoomModel }) {
  const deleteRoom = useDeleteRoom();
  const markAsImportant = useChatSDK().useMarkAsImportant();
  const isImportant = Boolean(room.userFields?.isImportant);
  const toggleImportant = async () => {
    if (!(await markAsImportant({ roomXID: room.xid, isImportant: !isImportant }))) {
      showChatFailure();
    }
  };
  const optionsConfig = [
    { text: _("Delete chat"), action: () => deleteRoom({ roomXID: room.xid }) },
    {
      text: isImportant ? _("Remove important") : _("Mark as important"),
      action: toggleImportant,
    },
  ];
  return <ChatOptionsButton optionsConfig={optionsConfig} />;
}

/** One conversation. Its options lie over the row, not in it: a button may not hold another. */
export const ListItem = memo(function ListItem({ room }: { room: RoomModel }) {
  const { adXID, contactXID } = room;
  const styles = useThemedStyles(createStyles);
  const { ad, contactName } = useRoomContactInfo(room);
  const { disabled } = useChatSDK().useRoomDisabledInfo(room, ad?.state);
  const navigateToRoom = useNavigateToChatRoom();
  const track = useTrackEvent(OPEN_EVENT);
  const open = () => {
    navigateToRoom(adXID, contactXID);
    track({ ad_id: adXID, seller_ids: contactXID });
  };
  return (
    <View style={[styles.frame, disabled && styles.disabled]}>
      <Touchable testID={`listItem${adXID}${contactXID}`} focusInside style={styles.row} onPress={open}>
        <ChatRoomImage adXID={adXID} contactXID={contactXID} />
        <RoomDetails room={room} />
      </Touchable>
      <View style={styles.options}>
        <Subject value={contactName}>
          <ListItemOptions room={room} />
        </Subject>
      </View>
    </View>
  );
});

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    frame: { borderBottomWidth: 1, borderColor: theme["background-basic-color-4"] },
    disabled: { opacity: 0.5 },
    row: {
      minHeight: 100,
      flexDirection: "row",
      alignItems: "center",
      gap: Dimensions.sectionSpacing,
      paddingVertical: Dimensions.secondarySpacing,
      paddingHorizontal: Dimensions.primarySpacing,
    },
    options: { position: "absolute", end: Dimensions.primarySpacing, bottom: Dimensions.secondarySpacing },
  });
