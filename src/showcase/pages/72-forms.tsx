import { type ComponentType, useState } from "react";
import { StyleSheet } from "react-native";
import { CustomerType } from "src/domain";
import {
  BillingInformationForm,
  FormScreen,
  PasswordInput,
  PhoneNumberInput,
  ReportFormModal,
  type ReportValues,
  TextFormFieldInput,
  Toast,
  useAdDescriptionFormField,
  useAddressFormField,
  useAdTitleFormField,
  useCommercialNumberFieldInput,
  useDefaultForm,
  useEmailFormField,
  useNameFormField,
  useNoteFormField,
  usePasswordFormField,
  usePhoneNumberFormField,
  useReportAdReasonFormField,
  useReportAdReasonFormFieldChoices,
  useTaxNumberFormField,
  useUserDescriptionFormField,
} from "src/generic";
import { Button, Layout } from "src/kit";
import { AppStage } from "../components/AppStage";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const tell = (values: object) => Toast.show({ type: "success", text2: JSON.stringify(values) });

function ProfileForm() {
  const { form, disabled } = useDefaultForm({
    name: "",
    email: "",
    phone: "",
    description: "",
    address: "",
    title: "",
    adDescription: "",
    note: "",
    taxNumber: "",
    commercialNumber: "",
  });
  const required = { required: false };
  return (
    <FormScreen
      submitButtonText={sample("Save", "حفظ")}
      disabled={disabled}
      onSubmit={() => void form.handleSubmit(tell)()}
    >
      <TextFormFieldInput {...useNameFormField(form, "name")} label={sample("Name", "الاسم")} />
      <TextFormFieldInput
        {...useEmailFormField(form, "email")}
        label={sample("Email", "البريد الإلكتروني")}
      />
      <PhoneNumberInput
        {...usePhoneNumberFormField(form, "phone")}
        label={sample("Phone number", "رقم الهاتف")}
      />
      <TextFormFieldInput
        {...useUserDescriptionFormField(form, "description")}
        label={sample("About me", "نبذة عني")}
        multiline
        numberOfLines={3}
      />
      <TextFormFieldInput
        {...useAddressFormField(form, "address", required)}
        label={sample("Address", "العنوان")}
      />
      <TextFormFieldInput
        {...useAdTitleFormField(form, "title")}
        label={sample("Ad title", "عنوان الإعلان")}
      />
      <TextFormFieldInput
        {...useAdDescriptionFormField(form, "adDescription")}
        label={sample("Ad description", "وصف الإعلان")}
        multiline
        numberOfLines={3}
      />
      <TextFormFieldInput {...useNoteFormField(form, "note")} label={sample("Note", "ملاحظة")} />
      <TextFormFieldInput
        {...useTaxNumberFormField(form, "taxNumber", required)}
        label={sample("Tax number", "الرقم الضريبي")}
      />
      <TextFormFieldInput
        {...useCommercialNumberFieldInput(form, "commercialNumber", required)}
        label={sample("Commercial number", "الرقم التجاري")}
      />
    </FormScreen>
  );
}

const strongPassword = { withMinLength: true, withPatternValidation: true };

function PasswordForm() {
  const { form, disabled } = useDefaultForm({ oldPassword: "", newPassword: "", confirmationPassword: "" });
  const oldPassword = usePasswordFormField(form, "oldPassword");
  const newPassword = usePasswordFormField(form, "newPassword", {
    ...strongPassword,
    oldPasswordFieldName: "oldPassword",
  });
  const confirmation = usePasswordFormField(form, "confirmationPassword", {
    confirmationFieldName: "newPassword",
  });
  return (
    <FormScreen
      submitButtonText={sample("Change password", "تغيير كلمة المرور")}
      disabled={disabled}
      onSubmit={() => void form.handleSubmit(tell)()}
    >
      <PasswordInput {...oldPassword} label={sample("Current password", "كلمة المرور الحالية")} />
      <PasswordInput {...newPassword} label={sample("New password", "كلمة المرور الجديدة")} />
      <PasswordInput
        {...confirmation}
        label={sample("Repeat new password", "أعد كتابة كلمة المرور الجديدة")}
      />
    </FormScreen>
  );
}

const savedBusiness = {
  customerType: CustomerType.BUSINESS,
  customerName: "Rana Haddad",
  businessName: "Cedar Motors",
  vatNumber: "1234567-8",
  phoneNumber: "+96171123456",
  address: "Hamra Street 12",
  city: { name: "Beirut" },
  state: "Beirut",
};

const NewBilling = () => (
  <Layout style={styles.screen}>
    <BillingInformationForm onSubmit={tell} />
  </Layout>
);
const SavedBilling = () => (
  <Layout style={styles.screen}>
    <BillingInformationForm defaultValues={savedBusiness} onSubmit={tell} />
  </Layout>
);

function Report() {
  const { form } = useDefaultForm<ReportValues>({ reason: "", comment: "" });
  return (
    <ReportFormModal
      form={form}
      reasonField={useReportAdReasonFormField(form, "reason")}
      choices={useReportAdReasonFormFieldChoices()}
      title={sample("Report ad", "الإبلاغ عن الإعلان")}
      onSubmit={tell}
    />
  );
}

interface Form {
  name: string;
  screen: ComponentType;
  isModal?: boolean;
}

const forms = (): Form[] => [
  { name: sample("All text fields", "كل حقول النصوص"), screen: ProfileForm },
  { name: sample("Change password", "تغيير كلمة المرور"), screen: PasswordForm },
  { name: sample("Billing, new", "الفوترة، جديدة"), screen: NewBilling },
  { name: sample("Billing, saved business", "الفوترة، شركة محفوظة"), screen: SavedBilling },
  { name: sample("Report an ad", "الإبلاغ عن إعلان"), screen: Report, isModal: true },
];

function Content() {
  const [open, setOpen] = useState<Form | null>(null);
  return (
    <Section title="Forms">
      {forms().map((form) => (
        <Button key={form.name} appearance="outline" onPress={() => setOpen(form)}>
          {form.name}
        </Button>
      ))}
      {open && <AppStage screen={open.screen} isModal={open.isModal} onClose={() => setOpen(null)} />}
    </Section>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

export default { title: "Forms", Content } satisfies ShowcasePage;
