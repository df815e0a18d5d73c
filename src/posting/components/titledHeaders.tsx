import { _ } from "src/core";
import { BackHeader, CloseHeader, HeaderCloseButton, TinyDivider } from "src/generic";
import { resetSellRoutesAction, useNavigation } from "src/navigation";

export const SellHeader = () => (
  <>
    <CloseHeader title={_("What are you offering?")} titleProps={{ category: "h5" }} />
    <TinyDivider />
  </>
);

export const ReviewSellerDetailsHeader = () => <BackHeader title={_("Review your details")} />;

export const EditMakeModelFormHeader = () => <CloseHeader title={_("Select brand and model")} />;

/** Leaves the posting of the ad altogether. */
function ClosePosting() {
  const navigation = useNavigation();
  return <HeaderCloseButton onPress={() => navigation.dispatch(resetSellRoutesAction)} />;
}

export const MakeModelFormHeader = () => (
  <BackHeader title={_("Select brand and model")} accessoryLeft={ClosePosting} />
);
