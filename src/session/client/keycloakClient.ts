import { CookiesKeys } from "src/core";
import {
  KeycloakEmailChallengeType,
  type KeycloakIdentityProvider,
  type OAuthTokenTypeIdentifier,
  SessionErrorKey,
} from "../constants";
import { SessionError } from "../errors";
import { learnTimeFrom } from "../tokens";
import type {
  AuthMethodResolution,
  EmailCodeRequest,
  KeycloakConfig,
  PhoneCodeRequest,
  TokenResponse,
} from "../types";
import { codeErrors, exchangeErrors, mappingErrors, resendErrors } from "./errorMappers";
import { HeadersBuilder } from "./headersBuilder";
import { KeycloakHTTPAPI } from "./httpAPI";
import { KeycloakAPIGrantType, KeycloakEndpoint } from "./protocol";

type Fields = Record<string, string | undefined>;

const SCOPE = "openid";
/** Characters of name and value that browsers keep. */
const LARGEST_COOKIE = 4096;

interface RawTokenResponse {
  access_token?: string;
  refresh_token?: string;
  id_token?: string;
  is_newly_registered?: boolean;
}

interface LoginPageRequest {
  redirectURI: string;
  idpHint?: string;
  /** Comes back with the answer. */
  state: string;
  /** Hash of the verifier that goes with the code. */
  codeChallenge: string;
}

function encodeForm(fields: Fields): string {
  return Object.entries(fields)
    .filter((entry): entry is [string, string] => entry[1] !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join("&");
}

/** Speaks to the identity server for a person who is not signed in yet. */
export class KeycloakClient {
  protected readonly httpAPI: KeycloakHTTPAPI;
  readonly #clientID: string;
  readonly #language: string | undefined;

  constructor(config: KeycloakConfig) {
    this.httpAPI = new KeycloakHTTPAPI(config);
    this.#clientID = config.clientID;
    this.#language = config.iso639S1LanguageCode;
  }

  #postForm(endpoint: KeycloakEndpoint, fields: Fields): Promise<unknown> {
    const headers = new HeadersBuilder().addUrlEncodedContentTypeHeader().build();
    return this.httpAPI.post(endpoint, encodeForm({ client_id: this.#clientID, ...fields }), headers);
  }

  #postJSON(endpoint: KeycloakEndpoint, body: Fields): Promise<unknown> {
    const headers = new HeadersBuilder().addJsonContentTypeHeader().build();
    return this.httpAPI.post(endpoint, JSON.stringify(body), headers);
  }

  async #requestTokens(fields: Fields): Promise<TokenResponse> {
    const answer = await this.#postForm(KeycloakEndpoint.TOKEN, fields);
    const { access_token, refresh_token, id_token, is_newly_registered } = (answer ?? {}) as RawTokenResponse;
    if (!access_token || !refresh_token || !id_token) {
      throw new SessionError("The identity server's answer lacks a token.", {
        name: SessionErrorKey.MALFORMED_RESPONSE,
      });
    }
    learnTimeFrom(access_token);
    if (CookiesKeys.ACCESS_TOKEN.length + access_token.length > LARGEST_COOKIE) {
      throw new SessionError(`The access token has ${access_token.length} characters.`, {
        name: SessionErrorKey.TOKEN_TOO_LARGE,
      });
    }
    return {
      accessToken: access_token,
      refreshToken: refresh_token,
      idToken: id_token,
      ...(is_newly_registered ? { isNewlyRegistered: true } : {}),
    };
  }

  /** A server gives ID tokens, and user information later on, only to those who ask for this scope. */
  #grant(fields: Fields): Promise<TokenResponse> {
    return this.#requestTokens({ ...fields, scope: SCOPE });
  }

  async resolveEmailAuthMethod(email: string, captcha?: string): Promise<AuthMethodResolution> {
    return (await this.#postJSON(KeycloakEndpoint.EMAIL_AUTH_METHOD, {
      email,
      captcha,
    })) as AuthMethodResolution;
  }

  async resolvePhoneAuthMethod(phone: string, captcha?: string): Promise<AuthMethodResolution> {
    return (await this.#postJSON(KeycloakEndpoint.PHONE_NUMBER_AUTH_METHOD, {
      phone_number: phone,
      captcha,
    })) as AuthMethodResolution;
  }

  async sendEmailLink(request: { email: string; redirectURI: string; captcha?: string }): Promise<void> {
    await this.#postJSON(KeycloakEndpoint.PASSWORDLESS_LOGIN_GENERATE_EMAIL_CHALLENGE, {
      email: request.email,
      type: KeycloakEmailChallengeType.LINK,
      redirectURI: request.redirectURI,
      captcha: request.captcha,
    });
  }

  async sendEmailCode({ email, captcha }: Omit<EmailCodeRequest, "channel">): Promise<{ token: string }> {
    return (await this.#postJSON(KeycloakEndpoint.PASSWORDLESS_LOGIN_GENERATE_EMAIL_CHALLENGE, {
      email,
      type: KeycloakEmailChallengeType.CODE,
      captcha,
    })) as { token: string };
  }

  async resendEmailCode(email: string, codeToken: string, captcha?: string): Promise<void> {
    const body = { email, token: codeToken, captcha };
    await mappingErrors(
      resendErrors,
      this.#postJSON(KeycloakEndpoint.PASSWORDLESS_LOGIN_RESEND_EMAIL_CHALLENGE, body),
    );
  }

  async sendPhoneCode({ phone, channel, captcha }: PhoneCodeRequest): Promise<{ token: string }> {
    return (await this.#postJSON(KeycloakEndpoint.PASSWORDLESS_LOGIN_GENERATE_PHONE_NUMBER_CHALLENGE, {
      phone_number: phone,
      medium: channel,
      captcha,
    })) as { token: string };
  }

  async resendPhoneCode(
    phone: string,
    channel: PhoneCodeRequest["channel"],
    codeToken: string,
    captcha?: string,
  ): Promise<void> {
    const body = { phone_number: phone, medium: channel, token: codeToken, captcha };
    await mappingErrors(
      resendErrors,
      this.#postJSON(KeycloakEndpoint.PASSWORDLESS_LOGIN_RESEND_PHONE_NUMBER_CHALLENGE, body),
    );
  }

  #passwordGrant(username: string, password: string): Promise<TokenResponse> {
    return this.#grant({ grant_type: KeycloakAPIGrantType.PASSWORD, username, password });
  }

  emailPasswordGrant(email: string, password: string): Promise<TokenResponse> {
    return this.#passwordGrant(email, password);
  }

  phonePasswordGrant(phone: string, password: string): Promise<TokenResponse> {
    return this.#passwordGrant(phone, password);
  }

  #codeGrant(username: string, codeToken: string, code: string, password?: string): Promise<TokenResponse> {
    const grant = this.#grant({
      grant_type: KeycloakAPIGrantType.PASSWORD,
      username,
      code_token: codeToken,
      code,
      password: password || undefined,
    });
    return mappingErrors(codeErrors, grant);
  }

  /** `password`: one to set on the account. */
  emailCodeGrant(email: string, codeToken: string, code: string, password?: string): Promise<TokenResponse> {
    return this.#codeGrant(email, codeToken, code, password);
  }

  phoneCodeGrant(phone: string, codeToken: string, code: string, password?: string): Promise<TokenResponse> {
    return this.#codeGrant(phone, codeToken, code, password);
  }

  refreshGrant(refreshToken: string): Promise<TokenResponse> {
    return this.#requestTokens({
      grant_type: KeycloakAPIGrantType.REFRESH_TOKEN,
      refresh_token: refreshToken,
    });
  }

  authorizationCodeGrant(code: string, redirectURI: string, codeVerifier: string): Promise<TokenResponse> {
    return this.#grant({
      grant_type: KeycloakAPIGrantType.AUTHORIZATION_CODE,
      code,
      redirect_uri: redirectURI,
      code_verifier: codeVerifier,
    });
  }

  tokenExchangeGrant(
    provider: KeycloakIdentityProvider,
    subjectToken: string,
    subjectTokenType: OAuthTokenTypeIdentifier,
    redirectURI?: string,
  ): Promise<TokenResponse> {
    const grant = this.#grant({
      grant_type: KeycloakAPIGrantType.TOKEN_EXCHANGE,
      subject_token: subjectToken,
      subject_token_type: subjectTokenType,
      subject_issuer: provider,
      redirect_uri: redirectURI,
    });
    return mappingErrors(exchangeErrors, grant);
  }

  async revokeGrant(refreshToken: string): Promise<void> {
    await this.#postForm(KeycloakEndpoint.LOGOUT, { refresh_token: refreshToken });
  }

  /** The login page to open in a web view; it ends on `redirectURI` with "#code=…" or "#error=…". */
  createLoginURL({ redirectURI, idpHint, state, codeChallenge }: LoginPageRequest): string {
    const query = encodeForm({
      client_id: this.#clientID,
      response_type: "code",
      response_mode: "fragment",
      redirect_uri: redirectURI,
      scope: SCOPE,
      state,
      code_challenge: codeChallenge,
      code_challenge_method: "S256",
      kc_idp_hint: idpHint,
      ui_locales: this.#language,
    });
    return `${this.httpAPI.getURL(KeycloakEndpoint.AUTH)}?${query}`;
  }

  reserveUserByEmail(email: string, captcha?: string): Promise<unknown> {
    return this.#postJSON(KeycloakEndpoint.EMAIL_RESERVE_USER, { email, captcha });
  }
}
