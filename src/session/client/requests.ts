import type { KeycloakConfig } from "../types";
import { KeycloakAccountClient } from "./keycloakAccountClient";

type Client = KeycloakAccountClient;
type Request = {
  [Name in keyof Client]: Client[Name] extends (...args: never[]) => unknown ? Name : never;
}[keyof Client];

/** A request as a plain function of the configuration in force at the moment of the call. */
function request<Name extends Request>(name: Name) {
  return (config: KeycloakConfig, ...args: Parameters<Client[Name]>): ReturnType<Client[Name]> => {
    const client = new KeycloakAccountClient(config);
    const method = client[name] as (...args: unknown[]) => ReturnType<Client[Name]>;
    return method.apply(client, args);
  };
}

export const resolveEmailAuthMethod = request("resolveEmailAuthMethod");
export const resolvePhoneAuthMethod = request("resolvePhoneAuthMethod");
export const sendEmailLink = request("sendEmailLink");
export const sendEmailCode = request("sendEmailCode");
export const resendEmailCode = request("resendEmailCode");
export const sendPhoneCode = request("sendPhoneCode");
export const resendPhoneCode = request("resendPhoneCode");
export const emailPasswordGrant = request("emailPasswordGrant");
export const emailCodeGrant = request("emailCodeGrant");
export const phonePasswordGrant = request("phonePasswordGrant");
export const phoneCodeGrant = request("phoneCodeGrant");
export const refreshGrant = request("refreshGrant");
export const authorizationCodeGrant = request("authorizationCodeGrant");
export const tokenExchangeGrant = request("tokenExchangeGrant");
export const revokeGrant = request("revokeGrant");
export const createLoginURL = request("createLoginURL");
export const reserveUserByEmail = request("reserveUserByEmail");

export const changePassword = request("changePassword");
export const changePhone = request("changePhone");
export const addAdditionalPhone = request("addAdditionalPhone");
export const resendChangePhoneChallengeCode = request("resendChangePhoneChallengeCode");
export const resendAddAdditionalPhoneChallengeCode = request("resendAddAdditionalPhoneChallengeCode");
export const completeChangePhoneChallenge = request("completeChangePhoneChallenge");
export const completeAddAdditionalPhoneChallenge = request("completeAddAdditionalPhoneChallenge");
export const addUnverifiedEmail = request("addUnverifiedEmail");
export const startChangeEmailChallenge = request("startChangeEmailChallenge");
export const resendChangeEmailChallengeCode = request("resendChangeEmailChallengeCode");
export const completeChangeEmailChallenge = request("completeChangeEmailChallenge");
export const updateUserProfile = request("updateUserProfile");
export const linkIdentityProvider = request("linkIdentityProvider");
export const unlinkIdentityProvider = request("unlinkIdentityProvider");
export const getFirebaseToken = request("getFirebaseToken");
export const deactivateUser = request("deactivateUser");
export const getSessionCompleteUserProfile = request("getSessionCompleteUserProfile");
