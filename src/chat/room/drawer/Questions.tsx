import { ScrollView, StyleSheet, View } from "react-native";
import { _, useSinglePress } from "src/core";
import { Button, Icon, Text, type Theme, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useSendTextMessage } from "../../hooks";

const asIs = (message: string) => ({ displayText: message, message });

const useSuggestedMessages = (isSeller: boolean) =>
  isSeller
    ? [
        { displayText: _("It's available"), message: _("Yes, it's still available. Are you interested?") },
        ...[_("Sorry, it's already been sold"), _("Hello"), _("Okay"), _("Will let you know")].map(asIs),
      ]
    : [
        _("Hello"),
        _("Is it available?"),
        _("Okay"),
        _("No problem"),
        _("Please reply"),
        _("Not interested"),
      ].map(asIs);

function QuickReply({ displayText, message }: { displayText: string; message: string }) {
  const styles = useThemedStyles(createStyles);
  const send = useSendTextMessage();
  const sendOnce = useSinglePress(() => send(message));
  return (
    <Button testID="replyQuestion" appearance="outline" style={styles.reply} onPress={sendOnce}>
      {displayText}
    </Button>
  );
}

function QuickReplies({ isSeller }: { isSeller: boolean }) {
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollView horizontal scrollsToTop={false} contentContainerStyle={styles.replies}>
      {useSuggestedMessages(isSeller).map((reply) => (
        <QuickReply key={reply.message} {...reply} />
      ))}
    </ScrollView>
  );
}

export function Questions({ isSeller }: { isSeller: boolean }) {
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollView>
      <View style={styles.info}>
        <View style={styles.texts}>
          <Text category="s1">{_("Chat to know more!")}</Text>
          <Text category="p2">{_("Close the deal faster by asking more about the product or person.")}</Text>
        </View>
        <Icon name={Icons.CONVERSATION} width={70} height={70} />
      </View>
      <QuickReplies isSeller={isSeller} />
    </ScrollView>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    info: {
      flexDirection: "row",
      alignItems: "center",
      gap: Dimensions.secondarySpacing,
      margin: Dimensions.secondarySpacing,
      padding: Dimensions.secondarySpacing,
      borderRadius: Dimensions.primaryBorderRadius,
      backgroundColor: theme["color-info-transparent-100"],
    },
    texts: { flex: 1, gap: Dimensions.elementSpacing },
    replies: {
      gap: Dimensions.ternarySpacing,
      paddingHorizontal: Dimensions.secondarySpacing,
      paddingVertical: Dimensions.elementSpacing,
    },
    reply: { minWidth: Math.min(Dimensions.screenWidth / 4, 75) },
  });
