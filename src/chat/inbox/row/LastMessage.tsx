import { StyleSheet, View } from "react-native";
import type { NegotiationInfo, RoomModel } from "src/chatsdk";
import { _ } from "src/core";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions } from "src/theme";
import { useChatSDK } from "../../client";
import { SeenStatus } from "../../components/SeenStatus";
import { useFormattedPrice } from "../../hooks";
import { getLastMessageText, getMessageText } from "../../negotiation/messageTexts";
import { getPreview, type Preview } from "./preview";

interface PreviewFlags {
  isSeen: boolean;
  isReceived: boolean;
  isPending: boolean;
  hasFailed: boolean;
  isLastMessageFromUser: boolean;
  isUnread: boolean;
  isUnsent: boolean;
}

function LastMessage({ content, icon, isHint, ...flags }: Preview & PreviewFlags) {
  const theme = useTheme();
  return (
    <View style={styles.line}>
      {flags.isLastMessageFromUser && <SeenStatus {...flags} />}
      {icon && (
        <Icon
          name={icon}
          width={Dimensions.iconTernary}
          height={Dimensions.iconTernary}
          fill={flags.isUnread ? theme["color-basic-default"] : theme.grey_05}
        />
      )}
      <Text
        category={flags.isUnread ? "s2" : "p2"}
        appearance={isHint ? "hint" : "default"}
        numberOfLines={1}
        style={styles.text}
      >
        {flags.isUnsent ? _("This message was deleted") : content}
      </Text>
    </View>
  );
}

function NegotiationLastMessage({ message, ...flags }: { message: NegotiationInfo } & PreviewFlags) {
  const price = useFormattedPrice(message.value ?? 0);
  const text = getLastMessageText(message.state, flags.isLastMessageFromUser);
  const namesPrice = !getMessageText(message.state);
  return <LastMessage {...flags} content={namesPrice ? `${text} ${price}` : text} />;
}

export function LastMessageContainer({ room, isUnread }: { room: RoomModel; isUnread: boolean }) {
  const sdk = useChatSDK();
  const message = sdk.useRoomLastMessage(room.xid);
  const indicators = sdk.useRoomReadIndicators(room.xid);
  if (!message) {
    return null;
  }
  const flags: PreviewFlags = {
    isSeen: indicators.isLastMessageRead,
    isReceived: indicators.isLastMessageReceived,
    isPending: message.sending,
    hasFailed: message.error !== undefined,
    isLastMessageFromUser: indicators.isLastMessageAuthor,
    isUnread,
    isUnsent: Boolean(message.messageFields?.isUnsent),
  };
  if (message.content.negotiation) {
    return <NegotiationLastMessage {...flags} message={message.content.negotiation} />;
  }
  const preview = getPreview(message);
  return preview ? <LastMessage {...flags} {...preview} /> : null;
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
  text: { flex: 1 },
});
