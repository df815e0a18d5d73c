import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { BackHeader, LoadingWithText, Screen } from "src/generic";
import { Dimensions } from "src/theme";

const PATIENCE = 3000;

export function ChatLoader() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Screen header={<BackHeader title={_("Initiating conversation...")} />}>
      <LoadingWithText
        style={styles.body}
        text={
          isLate ? _("Chat is facing difficulties at the moment, we're working to make it fast again") : ""
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { padding: Dimensions.sectionSpacing } });
