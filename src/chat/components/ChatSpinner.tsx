import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { LoadingWithText } from "src/generic";
import { Dimensions } from "src/theme";

const PATIENCE = 3000;

/** Says after a while that something is wrong. It goes by itself once the chat is there. */
export function ChatSpinner({ text }: { text?: string }) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const excuse =
    isLate && _("Chat is facing difficulties at the moment, we're working to make it fast again");
  return <LoadingWithText style={styles.body} text={[text, excuse].filter(Boolean).join("\n\n")} />;
}

const styles = StyleSheet.create({ body: { padding: Dimensions.sectionSpacing } });
