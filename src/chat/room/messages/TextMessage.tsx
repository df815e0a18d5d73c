import { useState } from "react";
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

/** Some screens full; a message may hold thousands of line breaks. */
const MOST_LINES = 60;

/** The beginning of a text that is too tall, until its reader asks for the rest. */
function useRevealedText(text: string) {
  const [isRevealed, setRevealed] = useState(false);
  const lines = text.split("\n", MOST_LINES + 1);
  const isCut = !isRevealed && lines.length > MOST_LINES;
  return {
    revealed: isCut ? lines.slice(0, MOST_LINES).join("\n") : text,
    reveal: isCut ? () => setRevealed(true) : undefined,
  };
}

interface TextMessageProps {
  text: string;
  moderationRejected: boolean;
  hasWarning: boolean;
  senderXID: string;
}

export function TextMessage({ text, moderationRejected, hasWarning, senderXID }: TextMessageProps) {
  const openLink = useOpenChatLink();
  const font = useMessageFont();
  const { revealed, reveal } = useRevealedText(text);
  if (moderationRejected) {
    return <MessageText appearance="hint">{_("Hidden due to inappropriate content")}</MessageText>;
  }
  return (
    <MessageText>
      {hasWarning
        ? revealed
        : splitAtLinks(revealed).map((piece) =>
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
      {reveal && (
        <Text style={[font, styles.link]} onPress={reveal}>
          {`\n${_("Read more")}`}
        </Text>
      )}
    </MessageText>
  );
}

const styles = StyleSheet.create({
  text: { paddingTop: Dimensions.ternarySpacing, paddingHorizontal: Dimensions.secondarySpacing },
  link: { textDecorationLine: "underline" },
});
