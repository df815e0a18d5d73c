import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { useDisableInternationalNumbers } from "src/api/remoteConfig";
import { _, useGetOTPTimerSeconds, useShouldBlockOTPSend } from "src/core";
import { PhoneNumberInput, useDefaultForm, usePhoneNumberFormField } from "src/generic";
import { Button, Text } from "src/kit";
import {
  useGenericSessionErrorMessagesForFields,
  useIsSessionInStatuses,
  useSessionFieldsValidation,
} from "src/login";
import { SessionErrorKey, SessionStatus, useResetSessionError, useSessionError } from "src/session";
import { sendOTP } from "../actions";

const busyStatuses = [SessionStatus.RESOLVING_AUTH_METHOD, SessionStatus.SENDING_OTP];

function useVerifyPhoneForm() {
  const dispatch = useDispatch();
  const { form } = useDefaultForm({ phoneNumber: "" });
  const phoneNumberFormField = usePhoneNumberFormField(form, "phoneNumber");
  const resetSessionError = useResetSessionError();
  useEffect(resetSessionError, [resetSessionError]);
  useSessionFieldsValidation(form, {
    ...useGenericSessionErrorMessagesForFields(["phoneNumber"]),
    [SessionErrorKey.INPUT]: { phoneNumber: _("This phone number is not valid.") },
    [SessionErrorKey.ALREADY_IN_USE]: { phoneNumber: _("This phone number is already in use.") },
  });
  const error = useSessionError();
  // A number that could not be sent may be sent again as it is: a mark alone does not make it invalid.
  useEffect(() => void (error && form.trigger([])), [error, form.trigger]);
  const isBlocked = useShouldBlockOTPSend();
  return {
    phoneNumberFormField,
    isLoading: useIsSessionInStatuses(busyStatuses),
    isValid: form.formState.isValid && !isBlocked,
    onSubmit: form.handleSubmit(({ phoneNumber }) => dispatch(sendOTP(phoneNumber))),
  };
}

function Countdown() {
  const seconds = useGetOTPTimerSeconds();
  return useShouldBlockOTPSend() ? (
    <Text status="info">{_("You can request new code in {seconds} seconds", { seconds })}</Text>
  ) : null;
}

export function PhoneInputForm() {
  const { phoneNumberFormField, isLoading, isValid, onSubmit } = useVerifyPhoneForm();
  return (
    <>
      <PhoneNumberInput
        {...phoneNumberFormField}
        accessibilityLabel={_("Phone Number")}
        placeholder={_("Phone Number")}
        autoComplete="tel"
        disabled={isLoading}
        disableInternationalNumbers={useDisableInternationalNumbers()}
        testID="phoneNumberInput"
      />
      <Countdown />
      <Button size="large" disabled={!isValid || isLoading} onPress={() => onSubmit()}>
        {_("Send verification code")}
      </Button>
    </>
  );
}
