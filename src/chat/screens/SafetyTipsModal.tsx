import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { Button } from "src/kit";
import { markModalAsOpened } from "src/modals";
import { ModalRoutes } from "src/navigation";
import { Icons } from "src/theme";
import { AdviceSheet, useCloseSheet } from "../components/AdviceSheet";

export default function SafetyTipsModal() {
  const dispatch = useDispatch();
  const close = useCloseSheet();
  const brandName = useBrandName();
  useEffect(() => void dispatch(markModalAsOpened(ModalRoutes.SAFETY_TIPS)), [dispatch]);
  const tips = [
    { text: _("Never give money or product in advance"), icon: Icons.PAY },
    { text: _("Do not reply to messages from International Numbers"), icon: Icons.MESSAGE_OUTLINE },
    { text: _("Report suspicious users to {brandName}", { brandName }), icon: Icons.FLAG_OUTLINE },
  ];
  return (
    <AdviceSheet title={_("Tips for a safe deal")} icon={Icons.LIGHT_BULB} advice={tips}>
      <Button testID="continueToChatButton" size="large" onPress={() => close()}>
        {_("Continue to chat")}
      </Button>
    </AdviceSheet>
  );
}
