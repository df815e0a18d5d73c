import { createContext, type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import type { MessageModel } from "src/chatsdk";
import { _ } from "src/core";
import { Icon, longPressHandlers, Text, Touchable, useTheme } from "src/kit";
import { ModalRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { splitAtLinks } from "../../links";
import { useMessageFailedOptions, useMessageOptions } from "./sheets";
import { cutTallText } from "./tallTexts";

interface ContainerProps {
  message: MessageModel;
  isOwnMessage: boolean;
  children: ReactNode;
}

const ICON = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

const MessageSheetContext = createContext<(() => void) | undefined>(undefined);

/** For what takes presses inside a bubble, and so keeps the long press from it. */
export const useMessageSheet = () => useContext(MessageSheetContext);

function MessageContainer({ message, isOwnMessage, children }: ContainerProps) {
  const text = message.content.text ?? "";
  // VoiceOver reaches nothing inside what it reads as one: no link, and no "Read more".
  const isOneText =
    text !== "" && text === cutTallText(text) && !splitAtLinks(text).some(({ isLink }) => isLink);
  const showOptions = useMessageOptions(message, isOwnMessage);
  return (
    <Touchable
      role="article"
      accessible={isOneText}
      style={styles.plain}
      {...longPressHandlers(showOptions, _("More options"))}
    >
      <MessageSheetContext value={showOptions}>{children}</MessageSheetContext>
    </Touchable>
  );
}

function RetryableMessageContainer({ message, children }: ContainerProps) {
  const theme = useTheme();
  return (
    <Touchable style={styles.atEnd} onPress={useMessageFailedOptions(message.xid)}>
      <View style={styles.marked}>
        <Icon {...ICON} name={Icons.ALERT_CIRCLE_OUTLINE} fill={theme["color-danger-default"]} />
        {children}
      </View>
      <Text category="c1" status="danger">
        {_("Failed to send")}
      </Text>
    </Touchable>
  );
}

function SuspiciousMessageContainer({ isOwnMessage, children }: ContainerProps) {
  const navigation = useNavigation();
  return (
    <Touchable
      style={isOwnMessage ? styles.atEnd : styles.atStart}
      onPress={() => navigation.navigate(ModalRoutes.CHAT_SUSPICIOUS_MESSAGE_MODAL)}
    >
      <View style={styles.marked}>
        {children}
        <Icon {...ICON} name={Icons.SIGNAL_WARNING} />
      </View>
      <Text category="c1" status="warning">
        {_("Suspicious content")}
      </Text>
    </Touchable>
  );
}

const shouldDisplayOptions = ({ message, isOwnMessage }: ContainerProps): boolean =>
  !message.isModerationRejected &&
  !message.messageFields?.isUnsent &&
  !message.content.negotiation &&
  (Boolean(message.content.text) || isOwnMessage);

/** Adds what can be done with a message in its present state. */
export function ActionableMessageContainer(props: ContainerProps) {
  if (props.message.error) {
    return <RetryableMessageContainer {...props} />;
  }
  if (props.message.warning) {
    return <SuspiciousMessageContainer {...props} />;
  }
  return shouldDisplayOptions(props) ? <MessageContainer {...props} /> : props.children;
}

const styles = StyleSheet.create({
  plain: { cursor: "auto" },
  atStart: { alignItems: "flex-start" },
  atEnd: { alignItems: "flex-end" },
  marked: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing, maxWidth: "100%" },
});
