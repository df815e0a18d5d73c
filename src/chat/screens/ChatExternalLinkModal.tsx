import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { Button } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { ChatCautionModal, useCloseSheet } from "../components/AdviceSheet";
import { openExternalChatLink } from "../links";

export default function ChatExternalLinkModal() {
  const { link } = useRouteParams(ModalRoutes.CHAT_EXTERNAL_LINK_MODAL);
  const close = useCloseSheet();
  return (
    <ChatCautionModal title={_("External Link, Leaving {brandName}", { brandName: useBrandName() })}>
      <View style={styles.buttons}>
        <Button size="large" style={styles.button} onPress={() => close(() => openExternalChatLink(link))}>
          {_("Ok, access link")}
        </Button>
        <Button size="large" appearance="outline" style={styles.button} onPress={() => close()}>
          {_("Cancel")}
        </Button>
      </View>
    </ChatCautionModal>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: Dimensions.ternarySpacing },
  button: { flex: 1 },
});
