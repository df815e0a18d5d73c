import { _ } from "src/core";
import { PhoneInputForm } from "../components/PhoneInputForm";
import { StepScreen } from "../components/StepScreen";
import { ContactCustomerSupport, Hint, OnlyVerifiedNumbersHint, SafetyFirst } from "../components/texts";

export default function VerifyPhoneNumberScreen() {
  return (
    <StepScreen title={_("Confirm phone number")} step={1}>
      <SafetyFirst />
      <OnlyVerifiedNumbersHint />
      <Hint text={_("Please enter your phone number to start the phone number verification")} />
      <PhoneInputForm />
      <ContactCustomerSupport />
    </StepScreen>
  );
}
