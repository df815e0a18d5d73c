import { useCallback, useEffect } from "react";
import { useDispatch } from "react-redux";
import { useBrandName } from "src/api/settings";
import { _, useSelector } from "src/core";
import { useBackButtonHandler } from "src/core/screen";
import { Button } from "src/kit";
import { markModalAsOpened, selectWasModalOpened } from "src/modals";
import { goBack, ModalRoutes } from "src/navigation";
import { Icons } from "src/theme";
import { AdviceSheet, useCloseSheet } from "../components/AdviceSheet";

const TIME_TO_READ = 1000;

/** The tips open a moment after the room. Who presses Back just then means the room, and has read nothing. */
function useReading(): () => void {
  const dispatch = useDispatch();
  const wasRead = useSelector(selectWasModalOpened(ModalRoutes.SAFETY_TIPS));
  const markAsRead = useCallback(() => void dispatch(markModalAsOpened(ModalRoutes.SAFETY_TIPS)), [dispatch]);
  useEffect(() => {
    const timer = setTimeout(markAsRead, TIME_TO_READ);
    return () => clearTimeout(timer);
  }, [markAsRead]);
  useBackButtonHandler(() => {
    goBack();
    if (!wasRead) {
      goBack();
    }
  });
  return markAsRead;
}

export default function SafetyTipsModal() {
  const markAsRead = useReading();
  const close = useCloseSheet();
  const brandName = useBrandName();
  const tips = [
    { text: _("Never give money or product in advance"), icon: Icons.PAY },
    { text: _("Do not reply to messages from International Numbers"), icon: Icons.MESSAGE_OUTLINE },
    { text: _("Report suspicious users to {brandName}", { brandName }), icon: Icons.FLAG_OUTLINE },
  ];
  const goOn = () => {
    markAsRead();
    close();
  };
  return (
    <AdviceSheet title={_("Tips for a safe deal")} icon={Icons.LIGHT_BULB} advice={tips}>
      <Button testID="continueToChatButton" size="large" onPress={goOn}>
        {_("Continue to chat")}
      </Button>
    </AdviceSheet>
  );
}
