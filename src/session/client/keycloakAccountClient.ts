import {
  type KeycloakChannel,
  type KeycloakIdentityProvider,
  KeycloakOtpAction,
  SessionErrorKey,
} from "../constants";
import { SessionError } from "../errors";
import type { CompleteUserProfile } from "../types";
import {
  attributeErrors,
  emailErrors,
  mappingErrors,
  passwordErrors,
  phoneErrors,
  resendErrors,
  unverifiedEmailErrors,
  verificationErrors,
} from "./errorMappers";
import { HeadersBuilder } from "./headersBuilder";
import { KeycloakClient } from "./keycloakClient";
import { KeycloakEndpoint } from "./protocol";

export interface Authorized {
  accessToken: string;
}

interface PhoneChangeRequest extends Authorized {
  phone: string;
  channel: KeycloakChannel;
  captcha?: string;
}

interface ResendRequest extends Authorized {
  codeToken: string;
  channel?: KeycloakChannel;
  captcha?: string;
}

interface CompleteRequest extends Authorized {
  codeToken: string;
  code: string;
}

interface CodeChallenge {
  token?: string;
  /** Seconds. */
  expiresIn?: number;
  nextAction?: KeycloakOtpAction;
}

interface RawCodeChallenge {
  token?: string;
  expires_in?: number;
  next_action?: string;
}

/** Speaks to the identity server for the signed-in person. */
export class KeycloakAccountClient extends KeycloakClient {
  async changePassword({
    accessToken,
    newPassword,
    oldPassword,
  }: Authorized & { newPassword: string; oldPassword?: string }): Promise<void> {
    const body = { new_password: newPassword, old_password: oldPassword };
    await mappingErrors(
      passwordErrors,
      this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.PASSWORD, body),
    );
  }

  changePhone(request: PhoneChangeRequest): Promise<CodeChallenge> {
    return this.genericPhoneCodeEndpoint(KeycloakEndpoint.PHONE_NUMBER, request);
  }

  addAdditionalPhone(request: PhoneChangeRequest): Promise<CodeChallenge> {
    return this.genericPhoneCodeEndpoint(KeycloakEndpoint.ADDITIONAL_PHONE_NUMBER, request);
  }

  async genericPhoneCodeEndpoint(
    endpoint: KeycloakEndpoint,
    { accessToken, phone, channel, captcha }: PhoneChangeRequest,
  ): Promise<CodeChallenge> {
    const body = { phone_number: phone, challenge_medium: channel, ...(captcha ? { captcha } : {}) };
    const answer = (await mappingErrors(
      phoneErrors,
      this.sendAuthorizedRequest(accessToken, endpoint, body),
    )) as RawCodeChallenge;
    const nextAction = Object.entries(KeycloakOtpAction).find(([name]) => name === answer.next_action)?.[1];
    return {
      ...(answer.token ? { token: answer.token } : {}),
      ...(answer.expires_in ? { expiresIn: answer.expires_in } : {}),
      ...(nextAction ? { nextAction } : {}),
    };
  }

  resendChangePhoneChallengeCode(request: ResendRequest): Promise<void> {
    return this.resendEditUserChallengeCode(KeycloakEndpoint.PHONE_NUMBER_RESEND_CHALLENGE, request);
  }

  resendAddAdditionalPhoneChallengeCode(request: ResendRequest): Promise<void> {
    return this.resendEditUserChallengeCode(
      KeycloakEndpoint.ADDITIONAL_PHONE_NUMBER_RESEND_CHALLENGE,
      request,
    );
  }

  completeChangePhoneChallenge(request: CompleteRequest): Promise<void> {
    return this.completeEditUserChallenge(KeycloakEndpoint.PHONE_NUMBER_VERIFY_CHALLENGE, request);
  }

  completeAddAdditionalPhoneChallenge(request: CompleteRequest): Promise<void> {
    return this.completeEditUserChallenge(KeycloakEndpoint.ADDITIONAL_PHONE_NUMBER_VERIFY_CHALLENGE, request);
  }

  async getSessionCompleteUserProfile({ accessToken }: Authorized): Promise<CompleteUserProfile> {
    return (await this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.USER_INFO)) as CompleteUserProfile;
  }

  /** A custom token for the Firebase sign-in. */
  async getFirebaseToken(accessToken: string): Promise<string> {
    const answer = await this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.FIREBASE_TOKEN);
    const { token } = (answer ?? {}) as { token?: string };
    if (!token) {
      throw new SessionError("The identity server's answer lacks the token for Firebase.", {
        name: SessionErrorKey.DECODE,
      });
    }
    return token;
  }

  async addUnverifiedEmail({ accessToken, email }: Authorized & { email: string }): Promise<void> {
    await mappingErrors(
      unverifiedEmailErrors,
      this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.EMAIL_ADD_UNVERIFIED, { email }),
    );
  }

  async startChangeEmailChallenge({
    accessToken,
    email,
  }: Authorized & { email: string }): Promise<{ token: string; expiresIn: number }> {
    const answer = (await mappingErrors(
      emailErrors,
      this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.EMAIL_GENERATE_CHALLENGE, { email }),
    )) as { token: string; expires_in: number };
    return { token: answer.token, expiresIn: answer.expires_in };
  }

  resendChangeEmailChallengeCode(request: ResendRequest): Promise<void> {
    return this.resendEditUserChallengeCode(KeycloakEndpoint.EMAIL_RESEND_CHALLENGE, request);
  }

  completeChangeEmailChallenge(request: CompleteRequest): Promise<void> {
    return this.completeEditUserChallenge(KeycloakEndpoint.EMAIL_VERIFY_CHALLENGE, request);
  }

  async updateUserProfile({
    accessToken,
    profile,
  }: Authorized & { profile: Record<string, unknown> }): Promise<void> {
    await mappingErrors(
      attributeErrors,
      this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.USER_ATTRIBUTES, profile),
    );
  }

  async resendEditUserChallengeCode(
    endpoint: KeycloakEndpoint,
    { accessToken, codeToken, channel, captcha }: ResendRequest,
  ): Promise<void> {
    const body = {
      token: codeToken,
      ...(channel ? { medium: channel } : {}),
      ...(captcha ? { captcha } : {}),
    };
    await mappingErrors(resendErrors, this.sendAuthorizedRequest(accessToken, endpoint, body));
  }

  async completeEditUserChallenge(
    endpoint: KeycloakEndpoint,
    { accessToken, codeToken, code }: CompleteRequest,
  ): Promise<void> {
    await mappingErrors(
      verificationErrors,
      this.sendAuthorizedRequest(accessToken, endpoint, { token: codeToken, code }),
    );
  }

  /** Answers the address to open for linking. */
  async linkIdentityProvider({
    accessToken,
    provider,
    redirectURI,
  }: Authorized & { provider: KeycloakIdentityProvider; redirectURI: string }): Promise<string> {
    const answer = await this.sendAuthorizedRequest(
      accessToken,
      KeycloakEndpoint.LINK_IDENTITY_PROVIDER,
      { redirectURI, provider },
      "include",
    );
    return (answer as { accountLinkURL: string }).accountLinkURL;
  }

  unlinkIdentityProvider({
    accessToken,
    provider,
    removeAssociatedData,
  }: Authorized & {
    provider: KeycloakIdentityProvider;
    removeAssociatedData?: boolean;
  }): Promise<unknown> {
    return this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.UNLINK_IDENTITY_PROVIDER, {
      provider,
      remove_associated_data: removeAssociatedData,
    });
  }

  deactivateUser(accessToken: string): Promise<unknown> {
    return this.sendAuthorizedRequest(accessToken, KeycloakEndpoint.DEACTIVATE_USER);
  }

  sendAuthorizedRequest(
    accessToken: string,
    endpoint: KeycloakEndpoint,
    body?: Record<string, unknown>,
    credentials?: RequestCredentials,
  ): Promise<unknown> {
    const headers = new HeadersBuilder()
      .addJsonContentTypeHeader()
      .addAuthorizationHeader(accessToken)
      .build();
    return this.httpAPI.post(endpoint, body && JSON.stringify(body), headers, credentials);
  }
}
