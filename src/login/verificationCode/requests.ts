import { VerificationCodeSendingChannel, VerificationCodeTargetType } from "src/core";
import { OTPOptions } from "src/domain";
import { KeycloakAuthMethod, KeycloakChannel } from "src/session/constants";
import type { LoginCodeRequest, LoginRequest, PhoneCodeRequest } from "src/session/types";

/** How the first code goes to a phone. */
export const computeOTPChanel = (option: OTPOptions): PhoneCodeRequest["channel"] =>
  option === OTPOptions.ONLY_CALL || option === OTPOptions.CALL_FIRST
    ? KeycloakChannel.CALL
    : KeycloakChannel.SMS;

export function computeLoginSendCodeParameters(
  target: string,
  targetType: VerificationCodeTargetType,
  option: OTPOptions,
): LoginCodeRequest {
  return targetType === VerificationCodeTargetType.EMAIL
    ? { email: target, channel: KeycloakChannel.EMAIL }
    : { phone: target, channel: computeOTPChanel(option) };
}

export const computePhoneResendParameters = (
  phone: string,
  channel: VerificationCodeSendingChannel,
): PhoneCodeRequest => ({
  phone,
  channel: channel === VerificationCodeSendingChannel.CALL ? KeycloakChannel.CALL : KeycloakChannel.SMS,
});

export function computeResendCodeParameters(
  target: string,
  targetType: VerificationCodeTargetType,
  channel: VerificationCodeSendingChannel,
): LoginCodeRequest {
  return targetType === VerificationCodeTargetType.EMAIL
    ? { email: target, channel: KeycloakChannel.EMAIL }
    : computePhoneResendParameters(target, channel);
}

export function computeCodeLoginParameters(
  target: string,
  targetType: VerificationCodeTargetType,
  password: string | undefined,
  code: string,
): LoginRequest {
  return targetType === VerificationCodeTargetType.EMAIL
    ? { authMethod: KeycloakAuthMethod.EMAIL_CODE, email: target, code, password }
    : { authMethod: KeycloakAuthMethod.PHONE_CODE, phone: target, code, password };
}
