import { useCallback } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import { useOTPOption } from "src/api/remoteConfig";
import {
  _,
  addTestID,
  VerificationCodeSendingChannel as Channel,
  VerificationCodeTargetType as TargetType,
  useGetOTPTimerSeconds,
  useShouldBlockOTPSend,
  useStartOTPTimer,
  type VerificationCodeReason,
} from "src/core";
import { OTPOptions } from "src/domain";
import { Text, Touchable } from "src/kit";
import { Dimensions } from "src/theme";
import { VerificationCodeActions } from "../constants";

interface ResendCodeCTAProps {
  text: string;
  onPress: () => void;
  /** Stands under the link. */
  message?: string;
  testID: string;
  style?: StyleProp<ViewStyle>;
}

/** Asks for another code, at most once a minute. */
export function ResendCodeCTA({ text, onPress, message, testID, style }: ResendCodeCTAProps) {
  const isBlocked = useShouldBlockOTPSend();
  const startTimer = useStartOTPTimer();
  const press = () => {
    onPress();
    startTimer();
  };
  return (
    <View style={[styles.choice, style]}>
      <Touchable
        {...addTestID(testID)}
        disabled={isBlocked}
        activeOpacity={0.5}
        hitSlop={Dimensions.secondarySpacing}
        onPress={press}
      >
        <Text category="s1" status="primary" appearance={isBlocked ? "disabled" : "default"}>
          {text}
        </Text>
      </Touchable>
      {message ? (
        <Text category="p2" appearance="hint">
          {message}
        </Text>
      ) : null}
    </View>
  );
}

export function useResendVerificationCode(
  target: string,
  targetType: TargetType,
  reason: VerificationCodeReason,
  channel: Channel,
): () => void {
  const dispatch = useDispatch();
  return useCallback(
    () => void dispatch({ type: VerificationCodeActions.RESEND_CODE, target, targetType, reason, channel }),
    [dispatch, target, targetType, reason, channel],
  );
}

/** How long to wait for the next code; nothing once it may be asked for. */
export function useSecondsLiteral(): string {
  const seconds = useGetOTPTimerSeconds();
  return seconds > 0 ? _("in {seconds}", { seconds }) : "";
}

interface VerificationOptionViewProps {
  target: string;
  targetType: TargetType;
  reason: VerificationCodeReason;
  style?: StyleProp<ViewStyle>;
}

type ChoiceProps = Omit<VerificationOptionViewProps, "style"> & { message?: string };

function MessageChoice({ target, targetType, reason, message }: ChoiceProps) {
  const channel = targetType === TargetType.EMAIL ? Channel.EMAIL : Channel.SMS;
  const resend = useResendVerificationCode(target, targetType, reason, channel);
  const secondsLiteral = useSecondsLiteral();
  return (
    <ResendCodeCTA
      text={_("Resend code by sms {secondsLiteral}", { secondsLiteral }).trim()}
      testID="resendCodeCTA"
      message={message}
      onPress={resend}
    />
  );
}

function CallChoice({ target, targetType, reason, message }: ChoiceProps) {
  const resend = useResendVerificationCode(target, targetType, reason, Channel.CALL);
  const secondsLiteral = useSecondsLiteral();
  return targetType === TargetType.EMAIL ? null : (
    <ResendCodeCTA
      text={_("Resend code by call {secondsLiteral}", { secondsLiteral }).trim()}
      testID="resendCodeByCallCTA"
      message={message}
      onPress={resend}
    />
  );
}

function Choices(request: ChoiceProps) {
  const option = useOTPOption();
  switch (option) {
    case OTPOptions.ONLY_SMS:
      return <MessageChoice {...request} />;
    case OTPOptions.ONLY_CALL:
      return <CallChoice {...request} />;
    case OTPOptions.CALL_FIRST:
      return (
        <>
          <CallChoice {...request} />
          <MessageChoice
            {...request}
            message={_(
              "If you have not received the code through call, please request 'Resend Code by SMS'.",
            )}
          />
        </>
      );
    default:
      return (
        <>
          <MessageChoice {...request} />
          <CallChoice
            {...request}
            message={_("If you have not received the code by SMS, please request 'Resend Code by Call'.")}
          />
        </>
      );
  }
}

/** The ways to get another code that the remote configuration allows. */
export const VerificationOptionView = ({ style, ...request }: VerificationOptionViewProps) => (
  <View style={[styles.choices, style]}>
    <Choices {...request} />
  </View>
);

const styles = StyleSheet.create({
  choices: { gap: Dimensions.primarySpacing },
  choice: { alignItems: "flex-start", gap: Dimensions.elementSpacing },
});
