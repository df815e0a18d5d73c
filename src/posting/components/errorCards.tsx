import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import type { Ad, Order } from "src/domain";
import {
  ErrorMessage,
  ErrorMessageButton,
  ErrorMessageButtonsGroup,
  ErrorMessageContainer,
  ErrorMessageTitle,
} from "src/generic";
import { useNavigateToLearnMoreModal, useNavigation } from "src/navigation";
import { ApplyPackageError } from "src/packages/constants";
import { useApplyPackageError, useConsumePackage } from "src/packages/orders";
import { EventName, useTrackedCallback } from "src/tracking";
import { useUpsertAd } from "../hooks";

/** A failure that no second attempt would mend. */
export function FinalErrorCard({ message, buttonText }: { message: string; buttonText: string }) {
  const navigation = useNavigation();
  return (
    <ErrorMessageContainer>
      <ErrorMessageTitle>{message}</ErrorMessageTitle>
      <ErrorMessageButtonsGroup>
        <ErrorMessageButton {...addTestID("abortSubmitButton")} onPress={() => navigation.goBack()}>
          {buttonText}
        </ErrorMessageButton>
      </ErrorMessageButtonsGroup>
    </ErrorMessageContainer>
  );
}

const retryEvent = { event: EventName.SELL_PUBLISH_RETRY };

export function RetryAdSubmission() {
  const retry = useTrackedCallback(useUpsertAd(), retryEvent);
  return (
    <ErrorMessage
      message={_("Oops. There was a problem while posting your ad.")}
      buttonText={_("Retry")}
      onPress={retry}
    />
  );
}

interface Attempt {
  ad: Ad;
  order?: Order;
  /** Repeats an attempt other than an upgrade. */
  onRetry?: () => void;
}

function RejectedAdErrorMessage({ ad }: Attempt) {
  const learnMore = useNavigateToLearnMoreModal();
  return (
    <View {...addTestID("rejectedAdErrorMessage")} style={styles.filling}>
      <ErrorMessage
        message={_("Your Ad was rejected! You can't apply products on it")}
        buttonText={_("Learn more")}
        onPress={() => learnMore(ad)}
      />
    </View>
  );
}

function RetryConsumePackage({ ad, order, onRetry }: Attempt) {
  const consumePackage = useConsumePackage();
  return (
    <View {...addTestID("errorMessageConsumePackage")} style={styles.filling}>
      <ErrorMessage
        message={_("Something went wrong")}
        buttonText={_("Retry")}
        onPress={onRetry ?? (() => consumePackage(ad, order))}
      />
    </View>
  );
}

/** Why a package could not be applied to the ad. */
export function PackageConsumptionError(attempt: Attempt) {
  const finalCard = (message: string) => <FinalErrorCard message={message} buttonText={_("Abort")} />;
  const error = useApplyPackageError();
  switch (error) {
    case ApplyPackageError.REJECTED_AD:
      return <RejectedAdErrorMessage {...attempt} />;
    case ApplyPackageError.AD_ALREADY_HAS_PACKAGE:
      return finalCard(_("You already have this service running on your ad."));
    case ApplyPackageError.INSUFFICIENT_QUOTA:
      return finalCard(
        _(
          "The usages of this product type have already been exhausted or you don't have enough credits left",
        ),
      );
    case ApplyPackageError.INVALID_DATA:
      return finalCard(_("You can't apply packages on this ad"));
    case ApplyPackageError.PACKAGE_TIME_SHORT:
      return finalCard(_("This product has already been applied less than 5 minutes ago"));
    default:
      return <RetryConsumePackage {...attempt} />;
  }
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
