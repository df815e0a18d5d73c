import { useOTPOption } from "src/api/remoteConfig";
import { _, leftToRight, VerificationCodeReason, VerificationCodeTargetType } from "src/core";
import { OTPOptions } from "src/domain";
import { Button } from "src/kit";
import { CodeInput, useVerificationCode, VERIFICATION_CODE_LENGTH, VerificationOptionView } from "src/login";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Icons } from "src/theme";
import { StepScreen } from "../components/StepScreen";
import { ContactCustomerSupport, Hint, VerificationMessageContainer } from "../components/texts";

const { PHONE } = VerificationCodeTargetType;
const { VERIFY_USER_PROFILE } = VerificationCodeReason;

function useOTPMessage(target: string): string {
  const option = useOTPOption();
  const phoneNumber = leftToRight(target);
  return option === OTPOptions.ONLY_CALL || option === OTPOptions.CALL_FIRST
    ? _("We've called you at <em>{phoneNumber}</em>", { phoneNumber })
    : _("We've sent an SMS to <em>{phoneNumber}</em>", { phoneNumber });
}

export default function UserVerificationOTPScreen() {
  const { phoneNumber } = useRouteParams(MainRoutes.USER_VERIFICATION_OTP);
  const { onSubmit, ...code } = useVerificationCode(phoneNumber, PHONE, VERIFY_USER_PROFILE);
  return (
    <StepScreen title={_("Verify")} step={1}>
      <VerificationMessageContainer iconName={Icons.TELEPHONE} title={_("Enter OTP")} />
      <Hint text={useOTPMessage(phoneNumber)} />
      <Hint text={_("Please enter the OTP bellow:")} />
      <CodeInput {...code} />
      <VerificationOptionView target={phoneNumber} targetType={PHONE} reason={VERIFY_USER_PROFILE} />
      <Button
        size="large"
        disabled={code.disabled || code.value.length !== VERIFICATION_CODE_LENGTH}
        onPress={onSubmit}
      >
        {_("Submit")}
      </Button>
      <ContactCustomerSupport />
    </StepScreen>
  );
}
