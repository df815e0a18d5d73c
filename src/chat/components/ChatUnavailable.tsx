import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";
import { ChatSDKStatus, ChatStatus } from "../constants";
import type { GuardedStatus } from "../types";
import { ChatSpinner } from "./ChatSpinner";

function useChatStatusMessage(status: GuardedStatus): string {
  switch (status) {
    case ChatStatus.MAINTENANCE:
      return _("Chat is currently under maintenance. Please check back soon.");
    case ChatStatus.BANNED:
      return _("Your access to chat has been disabled");
    case ChatStatus.UNAUTHENTICATED:
      return _("Invalid credentials.");
    case ChatStatus.LOADING:
      return _("Chat is initializing");
    case ChatSDKStatus.SDK_NOT_INITIALIZED:
      return _("Chat SDK is initializing");
    default:
      return _("An unknown error occurred.");
  }
}

const STARTING: readonly GuardedStatus[] = [ChatStatus.LOADING, ChatSDKStatus.SDK_NOT_INITIALIZED];

/** One line in place of a chat. */
export const ChatNotice = ({ message }: { message: string }) => (
  <View style={styles.body}>
    <Text category="h3" role="heading" style={styles.text}>
      {message}
    </Text>
  </View>
);

function ChatUnavailableMessage({ chatStatus }: { chatStatus: GuardedStatus }) {
  const message = useChatStatusMessage(chatStatus);
  return STARTING.includes(chatStatus) ? <ChatSpinner text={message} /> : <ChatNotice message={message} />;
}

interface ChatUnavailableProps {
  chatStatus: GuardedStatus;
  enableBackButton?: boolean;
}

/** Stands in for a chat screen and says why. */
export const ChatUnavailable = ({ chatStatus, enableBackButton }: ChatUnavailableProps) => (
  <Screen header={enableBackButton ? <BackHeader title="" /> : undefined}>
    <ChatUnavailableMessage chatStatus={chatStatus} />
  </Screen>
);

export const ChatUnavailableScreen = ({ chatStatus }: { chatStatus: GuardedStatus }) => (
  <ChatUnavailable chatStatus={chatStatus} enableBackButton />
);

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: "center", justifyContent: "center", padding: Dimensions.sectionSpacing },
  text: { textAlign: "center" },
});
