import { Screen } from "src/generic/screen";
import { ChangePasswordHeader } from "../components/titledHeaders";
import { ChangePasswordForm } from "../passwords";

export default function ChangePasswordScreen() {
  return (
    <Screen header={<ChangePasswordHeader />}>
      <ChangePasswordForm />
    </Screen>
  );
}
