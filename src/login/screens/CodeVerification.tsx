import { useEffect, useRef } from "react";
import { StyleSheet, type View } from "react-native";
import { useOTPOption } from "src/api/remoteConfig";
import { useBrandName } from "src/api/settings";
import {
  _,
  VerificationCodeSendingChannel as Channel,
  leftToRight,
  VerificationCodeReason as Reason,
  VerificationCodeTargetType as TargetType,
} from "src/core";
import { OTPOptions } from "src/domain";
import { Text } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import {
  CodeInput,
  listenToSMSCode,
  ResendCodeCTA,
  useResendVerificationCode,
  useSecondsLiteral,
  useVerificationCode,
  VerificationOptionView,
} from "../codeEntry";
import { AuthContainerScreen } from "../components/AuthContainerScreen";
import { ProceedButton } from "../components/ProceedButton";
import { VERIFICATION_CODE_LENGTH } from "../constants";
import type { CodeVerificationParams } from "../types";

function getTitle({ reason, targetType }: CodeVerificationParams): string {
  switch (reason) {
    case Reason.LOGIN:
    case Reason.FORGOT_PASSWORD:
      return _("Enter confirmation code");
    case Reason.EDIT_PROFILE:
    case Reason.ADDITIONAL_PHONE_NUMBER:
      return targetType === TargetType.PHONE ? _("Verify your phone") : _("Verify your email");
    default:
      return "";
  }
}

function ResendByEmail({ target, targetType, reason }: CodeVerificationParams) {
  const resend = useResendVerificationCode(target, targetType, reason, Channel.EMAIL);
  const secondsLiteral = useSecondsLiteral();
  return (
    <ResendCodeCTA
      text={_("Resend code by email {secondsLiteral}", { secondsLiteral }).trim()}
      testID="resendCodeCTA"
      onPress={resend}
    />
  );
}

function CodeForm(request: CodeVerificationParams) {
  const { target, targetType, reason, password } = request;
  const brandName = useBrandName();
  const isCalled = useOTPOption() === OTPOptions.CALL_FIRST && targetType === TargetType.PHONE;
  const { value, onChange, onSubmit, disabled, isValid, errorCaption } = useVerificationCode(
    target,
    targetType,
    reason,
    password,
  );

  const changeCode = useRef(onChange);
  changeCode.current = onChange;
  useEffect(() => listenToSMSCode((code) => changeCode.current(code)), []);

  // The complete field gives up the focus; this is where the keyboard goes on.
  const submitButton = useRef<View>(null);
  const isComplete = value.length === VERIFICATION_CODE_LENGTH;
  useEffect(() => {
    if (isComplete) {
      submitButton.current?.focus();
    }
  }, [isComplete]);

  const submit = (
    <ProceedButton
      ref={submitButton}
      disabled={disabled || !isComplete}
      onPress={onSubmit}
      style={styles.submit}
    >
      {_("Submit")}
    </ProceedButton>
  );
  return (
    <>
      <Text>
        {isCalled
          ? _("Enter the 4-digit code sent via voice call to")
          : _("Enter the 4-digit code we sent to")}
      </Text>
      <Text category="s1">{targetType === TargetType.PHONE ? leftToRight(target) : target}</Text>
      <CodeInput
        value={value}
        onChange={onChange}
        isValid={isValid}
        errorCaption={errorCaption}
        disabled={disabled}
        style={styles.code}
      />
      <Text appearance="hint" style={styles.question}>
        {_("Didn’t receive the code?")}
      </Text>
      {targetType === TargetType.PHONE ? (
        <>
          <VerificationOptionView target={target} targetType={targetType} reason={reason} />
          {submit}
        </>
      ) : (
        <>
          <ResendByEmail {...request} />
          {submit}
          <Text category="p2" appearance="hint" style={styles.hint}>
            {_(
              "If you can’t see the code in your inbox, check your spam folder. If it’s not there, the email address may not be confirmed or it may not match an existing {brandName} account.",
              { brandName },
            )}
          </Text>
        </>
      )}
    </>
  );
}

/** Asks for the one-time code that was sent to an e-mail address or a phone. */
export default function CodeVerification() {
  const request = useRouteParams(MainRoutes.CODE_VERIFICATION);
  return (
    <AuthContainerScreen title={getTitle(request)}>
      {/* The route stays when another target takes its place; nothing of the last one may. */}
      <CodeForm key={`${request.reason} ${request.target}`} {...request} />
    </AuthContainerScreen>
  );
}

const { primarySpacing, sectionSpacing, elementSpacing } = Dimensions;
const styles = StyleSheet.create({
  code: { marginVertical: sectionSpacing },
  question: { marginBottom: elementSpacing },
  submit: { marginTop: sectionSpacing },
  hint: { marginTop: primarySpacing },
});
