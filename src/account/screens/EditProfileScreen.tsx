import { KeyboardAwareScrollView, Screen, TinyDivider } from "src/generic";
import {
  BasicInformationEditSection,
  ContactInformationEditSection,
  EditProfileHeader,
  useEditProfileForm,
} from "../profileForm";

export default function EditProfileScreen() {
  const { form, disabled, loading, onSave } = useEditProfileForm();
  return (
    <Screen header={<EditProfileHeader disabled={disabled || loading} onSave={onSave} />}>
      <KeyboardAwareScrollView>
        <BasicInformationEditSection form={form} disabled={loading} />
        <TinyDivider />
        <ContactInformationEditSection form={form} disabled={loading} />
        <TinyDivider />
      </KeyboardAwareScrollView>
    </Screen>
  );
}
