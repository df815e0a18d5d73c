import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { Text, type TextProps } from "src/kit";
import { Dimensions } from "src/theme";
import { useOpenChatLink } from "../../hooks";
import { splitAtLinks } from "../../links";
import { useMessageFont } from "../useMessageFont";

const MessageText = (props: TextProps) => (
  <Text testID="chatMessage" {...props} style={[useMessageFont(), styles.text]} />
);

export const DeletedMessage = () => (
  <MessageText appearance="hint">{_("This message was deleted")}</MessageText>
);

interface TextMessageProps {
  text: string;
  moderationRejected: boolean;
  hasWarning: boolean;
  senderXID: string;
}

export function TextMessage({ text, moderationRejected, hasWarning, senderXID }: TextMessageProps) {
  const openLink = useOpenChatLink();
  const font = useMessageFont();
  if (moderationRejected) {
    return <MessageText appearance="hint">{_("Hidden due to inappropriate content")}</MessageText>;
  }
  return (
    <MessageText>
      {hasWarning
        ? text
        : splitAtLinks(text).map((piece) =>
            piece.isLink ? (
              <Text
                key={piece.start}
                style={[font, styles.link]}
                onPress={() => openLink(piece.text, senderXID)}
              >
                {piece.text}
              </Text>
            ) : (
              piece.text
            ),
          )}
    </MessageText>
  );
}

const styles = StyleSheet.create({
  text: { paddingTop: Dimensions.ternarySpacing, paddingHorizontal: Dimensions.secondarySpacing },
  link: { textDecorationLine: "underline" },
});
