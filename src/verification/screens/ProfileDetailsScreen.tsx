import { _ } from "src/core";
import {
  ProfileForm,
  ProfilePictureSection,
  useUserVerificationProfileForm,
} from "../components/ProfileForm";
import { StepScreen } from "../components/StepScreen";
import { ContactCustomerSupport } from "../components/texts";

export default function ProfileDetailsScreen() {
  const profileForm = useUserVerificationProfileForm();
  return (
    <StepScreen title={_("Personal info")} step={4}>
      <ProfilePictureSection disabled={profileForm.loading} />
      <ProfileForm {...profileForm} />
      <ContactCustomerSupport />
    </StepScreen>
  );
}
