import { useDisableInternationalNumbers } from "src/api/remoteConfig";
import { useBrandName } from "src/api/settings";
import { _, useSelector } from "src/core";
import { useEmailFormField, usePhoneNumberFormField } from "src/generic/forms";
import { PhoneNumberInput, TextFormFieldInput } from "src/generic/inputs";
import { useSessionFieldsValidation } from "src/login";
import { selectUserAgencyAllowsWhatsapp } from "src/protool/userAgencies";
import { SessionErrorKey, useUserEmail } from "src/session";
import { EditProfileSection, type SectionProps, useTrackEditing } from "./EditProfileSection";

interface NumberFieldProps extends SectionProps {
  name: "phoneNumber" | "whatsappNumber";
  label: string;
  placeholder: string;
  onBlur: () => void;
}

function NumberField({ form, name, ...input }: NumberFieldProps) {
  return (
    <PhoneNumberInput
      {...usePhoneNumberFormField(form, name, { required: false })}
      {...input}
      caption={_("This is the number for buyers contacts, reminders, and other notifications.")}
      disableInternationalNumbers={useDisableInternationalNumbers()}
    />
  );
}

export function ContactInformationEditSection({ form, disabled }: SectionProps) {
  const brandName = useBrandName();
  const allowsWhatsapp = useSelector(selectUserAgencyAllowsWhatsapp);
  const email = useEmailFormField(form, "email", { required: Boolean(useUserEmail()) });
  const shared = { disabled, onBlur: useTrackEditing() };
  useSessionFieldsValidation(
    form,
    {
      [SessionErrorKey.VALIDATION_ERROR]: {
        email: _("This email is not valid."),
        phoneNumber: _("This phone number is not valid."),
        whatsappNumber: _("This phone number is not valid."),
      },
      [SessionErrorKey.ALREADY_IN_USE]: {
        email: _("This email is already in use."),
        phoneNumber: _("This phone number is already in use."),
      },
    },
    { whatsappNumber: "whatsappContactPhoneNumbers" },
  );
  return (
    <EditProfileSection title={_("Contact information")}>
      <NumberField
        {...shared}
        form={form}
        name="phoneNumber"
        label={_("Phone Number")}
        placeholder={_("Enter your phone number")}
      />
      {allowsWhatsapp && (
        <NumberField
          {...shared}
          form={form}
          name="whatsappNumber"
          label={_("Whatsapp Number")}
          placeholder={_("Enter {placeholderText}", { placeholderText: _("Whatsapp Number") })}
        />
      )}
      <TextFormFieldInput
        {...email}
        {...shared}
        label={_("Email")}
        placeholder={_("Enter your email")}
        caption={_(
          "This email will be useful to keep in touch. We won't share your private email address with other {brandName} users",
          { brandName },
        )}
        autoComplete="email"
        keyboardType="email-address"
        testID="emailInput"
      />
    </EditProfileSection>
  );
}
