import { _ } from "src/core";
import { PhoneInputForm } from "../components/PhoneInputForm";
import { StepScreen } from "../components/StepScreen";
import { ContactCustomerSupport, Hint, SafetyFirst } from "../components/texts";

export default function EditPhoneNumberScreen() {
  return (
    <StepScreen title={_("Confirm phone number")} step={1}>
      <SafetyFirst />
      <Hint text={_("Please edit your phone number to start the phone number verification")} />
      <Hint text={_("Further on, <em>new phone number will be linked to your account.</em>")} />
      <PhoneInputForm />
      <ContactCustomerSupport />
    </StepScreen>
  );
}
