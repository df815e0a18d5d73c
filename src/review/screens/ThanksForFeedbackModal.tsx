import { _ } from "src/core";
import { Button } from "src/kit";
import { useNavigation } from "src/navigation";
import { ModalTitle } from "../components/ModalTitle";
import { ReviewModal } from "../components/ReviewModal";

export default function ThanksForFeedbackModal() {
  const navigation = useNavigation();
  return (
    <ReviewModal dismissible>
      <ModalTitle text={_("Thank you for sharing your feedback with us!")} />
      <Button appearance="outline" onPress={() => navigation.goBack()}>
        {_("Close")}
      </Button>
    </ReviewModal>
  );
}
