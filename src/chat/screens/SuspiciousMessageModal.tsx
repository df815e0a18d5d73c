import { _ } from "src/core";
import { Button } from "src/kit";
import { ChatCautionModal, useCloseSheet } from "../components/AdviceSheet";

export default function SuspiciousMessageModal() {
  const close = useCloseSheet();
  return (
    <ChatCautionModal title={_("Message looks suspicious!")}>
      <Button size="large" onPress={() => close()}>
        {_("Ok, I understand")}
      </Button>
    </ChatCautionModal>
  );
}
