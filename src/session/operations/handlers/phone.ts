import { ensureArray, select } from "src/core";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { resetActiveOtpOperation } from "../../actions";
import {
  addAdditionalPhone,
  changePhone,
  completeAddAdditionalPhoneChallenge,
  completeChangePhoneChallenge,
  resendAddAdditionalPhoneChallengeCode,
  resendChangePhoneChallengeCode,
} from "../../client";
import {
  KeycloakOtpAction,
  OtpOperationKey,
  SessionActionKey,
  SessionErrorKey,
  SessionOtpAction,
  SessionStatus,
} from "../../constants";
import { validatePhoneOtpOperation } from "../../otpOperations";
import { selectSessionActiveOtpOperation } from "../../selectors";
import type {
  OtpChallenge,
  PhoneChangeResult,
  PhoneCode,
  PhoneCodeRequest,
  PhoneResendResult,
  SessionData,
  SessionOperationConfig,
} from "../../types";
import type { RunContext } from "../types";
import { type Authorized, getRefreshedSession } from "./account";
import { changeAccount, isInProfile } from "./changeAccount";
import { resendOrStartOver } from "./codes";

/** The main number and an additional one take the same road to different endpoints. */
interface PhoneKind {
  operationKey: OtpOperationKey;
  start: typeof changePhone;
  resend: typeof resendChangePhoneChallengeCode;
  complete: typeof completeChangePhoneChallenge;
  claim: "phone_number" | "additional_phone_number";
}

const mainPhone: PhoneKind = {
  operationKey: OtpOperationKey.EDIT_PHONE,
  start: changePhone,
  resend: resendChangePhoneChallengeCode,
  complete: completeChangePhoneChallenge,
  claim: "phone_number",
};

const additionalPhone: PhoneKind = {
  operationKey: OtpOperationKey.ADD_ADDITIONAL_PHONE,
  start: addAdditionalPhone,
  resend: resendAddAdditionalPhoneChallengeCode,
  complete: completeAddAdditionalPhoneChallenge,
  claim: "additional_phone_number",
};

/** Additional numbers make a list, which only the next token tells. */
const getChangedClaims = (claim: PhoneKind["claim"], phone: string) =>
  claim === "phone_number" ? { [claim]: phone } : {};

function* startEditPhoneChallengeHandler(
  key: OtpOperationKey,
  phone: string,
  codeToken: string,
): SagaGenerator<OtpChallenge> {
  yield* put({ type: SessionActionKey.SEND_OTP });
  yield* put({ type: SessionActionKey.SET_ACTIVE_OTP_OPERATION, data: { key, phone, codeToken } });
  yield* put({ type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGED_IN });
  return { token: codeToken, nextAction: SessionOtpAction.VERIFY };
}

const genericAddEditPhoneHandler = ({ start, operationKey, claim }: PhoneKind) =>
  function* (
    context: RunContext,
    config: SessionOperationConfig,
    { phone, channel, captcha, accessToken }: PhoneCodeRequest & Authorized,
  ): SagaGenerator<PhoneChangeResult> {
    yield* put({ type: SessionActionKey.UPDATE_USER_DATA });
    const challenge = yield* call(start, config.keycloakConfig, { phone, channel, captcha, accessToken });
    if (challenge.nextAction === KeycloakOtpAction.VERIFY) {
      return yield* startEditPhoneChallengeHandler(operationKey, phone, challenge.token ?? "");
    }
    return yield* getRefreshedSession(context, config, getChangedClaims(claim, phone));
  };

export const editPhoneHandler = genericAddEditPhoneHandler(mainPhone);
export const addAdditionalPhoneHandler = genericAddEditPhoneHandler(additionalPhone);

const resendGenericPhoneCodeHandler = (
  { resend, operationKey }: PhoneKind,
  startOver: typeof editPhoneHandler,
) =>
  function* (
    context: RunContext,
    config: SessionOperationConfig,
    request: PhoneCodeRequest & Authorized,
  ): SagaGenerator<PhoneResendResult> {
    const { phone, channel, captcha, accessToken } = request;
    yield* put({ type: SessionActionKey.RESEND_OTP });
    return yield* resendOrStartOver<PhoneResendResult>(
      SessionErrorKey.INVALID_EDIT_PHONE_OTP_OPERATION,
      function* () {
        const operation = yield* select(selectSessionActiveOtpOperation);
        const { codeToken } = validatePhoneOtpOperation(operation, phone, operationKey);
        yield* call(resend, config.keycloakConfig, { channel, codeToken, accessToken, captcha });
        yield* put({ type: SessionActionKey.UPDATE_STATUS, status: SessionStatus.LOGGED_IN });
        return { token: codeToken };
      },
      () => startOver(context, config, request),
    );
  };

export const resendEditPhoneCodeHandler = resendGenericPhoneCodeHandler(mainPhone, editPhoneHandler);
export const resendAdditionalPhoneCodeHandler = resendGenericPhoneCodeHandler(
  additionalPhone,
  addAdditionalPhoneHandler,
);

const verifyGenericPhoneCodeHandler = ({ complete, operationKey, claim }: PhoneKind) =>
  function* (
    context: RunContext,
    config: SessionOperationConfig,
    { phone, code, accessToken }: PhoneCode & Authorized,
  ): SagaGenerator<SessionData> {
    yield* put({ type: SessionActionKey.UPDATE_USER_DATA });
    const operation = yield* select(selectSessionActiveOtpOperation);
    const { codeToken } = validatePhoneOtpOperation(operation, phone, operationKey);
    const change = {
      send: complete,
      isMade: isInProfile((profile) => ensureArray(profile[claim]).includes(phone)),
    };
    yield* changeAccount(context, config, change, { codeToken, code, accessToken });
    yield* put(resetActiveOtpOperation());
    return yield* getRefreshedSession(context, config, getChangedClaims(claim, phone));
  };

export const verifyEditPhoneCodeHandler = verifyGenericPhoneCodeHandler(mainPhone);
export const verifyAdditionalPhoneCodeHandler = verifyGenericPhoneCodeHandler(additionalPhone);
