import { VerificationCodeTargetType } from "src/core";
import { KeycloakAuthMethod, KeycloakMedium } from "src/session/constants";
import type { LoginRequest, ResolveAuthMethodRequest } from "src/session/types";
import type { Username } from "../types";

export function resolveAuthMethodParams({
  email,
  phoneNumber,
}: Username): ResolveAuthMethodRequest | undefined {
  if (email) {
    return { medium: KeycloakMedium.EMAIL, email };
  }
  return phoneNumber ? { medium: KeycloakMedium.PHONE, phone: phoneNumber } : undefined;
}

export function loginWithPasswordParams({ email, phoneNumber }: Username, password: string): LoginRequest {
  return email
    ? { authMethod: KeycloakAuthMethod.EMAIL_PASSWORD, email, password }
    : { authMethod: KeycloakAuthMethod.PHONE_PASSWORD, phone: phoneNumber ?? "", password };
}

export function verificationCodeParams({ email, phoneNumber }: Username): {
  target: string;
  targetType: VerificationCodeTargetType;
} {
  return email
    ? { target: email, targetType: VerificationCodeTargetType.EMAIL }
    : { target: phoneNumber ?? "", targetType: VerificationCodeTargetType.PHONE };
}
