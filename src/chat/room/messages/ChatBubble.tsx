import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { MessageModel } from "src/chatsdk";
import { _, formatLocalDate } from "src/core";
import { Text, type Theme, UnseenText, useThemedStyles } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { useChatSDK } from "../../client";
import { SeenStatus } from "../../components/SeenStatus";
import { useActiveChatRoomContactInfo } from "../../hooks";
import { getIsMessageOffer } from "../../negotiation";
import { ActionableMessageContainer } from "./containers";
import { DeletedMessage } from "./TextMessage";

/** Apart from its bubble, so that a receipt draws only the ticks anew. */
function DeliveryMark({ message: { roomXID, createdAt, sending } }: { message: MessageModel }) {
  const { lastReadAt, lastReceivedAt } = useChatSDK().useRoomContactReceipt(roomXID);
  return (
    <SeenStatus
      isSeen={createdAt <= lastReadAt}
      isReceived={createdAt <= lastReceivedAt}
      isPending={sending}
    />
  );
}

interface ChatBubbleProps {
  message: MessageModel;
  isOwnMessage: boolean;
  children: ReactNode;
}

export function ChatBubble({ message, isOwnMessage, children }: ChatBubbleProps) {
  const styles = useThemedStyles(createStyles);
  const { contactName } = useActiveChatRoomContactInfo();
  const timeSize = useAdjustedSize(10);
  const isOffer = getIsMessageOffer(message.content.negotiation);
  const side = isOwnMessage ? styles.atEnd : styles.atStart;
  const takesNoPress = Boolean(message.error) || message.warning;
  return (
    <View style={[styles.place, side]}>
      <ActionableMessageContainer message={message} isOwnMessage={isOwnMessage}>
        <View
          testID="chatBubble"
          style={[
            styles.bubble,
            isOwnMessage ? styles.own : styles.other,
            isOffer && styles.offer,
            takesNoPress && styles.untouchable,
          ]}
        >
          <UnseenText>{isOwnMessage ? _("You") : contactName}</UnseenText>
          {message.messageFields?.isUnsent ? <DeletedMessage /> : children}
          <View style={[styles.status, side]}>
            <Text category="c1" style={[{ fontSize: timeSize }, isOffer && styles.onOffer]}>
              {formatLocalDate(message.createdAt, "HH:mm")}
            </Text>
            {isOwnMessage && !message.error && (
              <View style={isOffer && styles.markOnOffer}>
                <DeliveryMark message={message} />
              </View>
            )}
          </View>
        </View>
      </ActionableMessageContainer>
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    place: { maxWidth: "85%", marginTop: 6 },
    atStart: { alignSelf: "flex-start" },
    atEnd: { alignSelf: "flex-end" },
    bubble: { flexShrink: 1, borderRadius: 16 },
    own: { borderBottomEndRadius: 4, backgroundColor: theme.blue_02 },
    other: { borderBottomStartRadius: 4, backgroundColor: theme["background-basic-color-4"] },
    offer: { backgroundColor: theme.blue_06 },
    untouchable: { pointerEvents: "none" },
    status: {
      flexDirection: "row",
      alignItems: "center",
      gap: Dimensions.elementSpacing,
      paddingHorizontal: Dimensions.secondarySpacing,
      paddingTop: 2,
      paddingBottom: Dimensions.elementSpacing,
    },
    markOnOffer: { paddingHorizontal: 2, borderRadius: 7, backgroundColor: theme.blue_02 },
    onOffer: { color: theme["text-control-color"] },
  });
