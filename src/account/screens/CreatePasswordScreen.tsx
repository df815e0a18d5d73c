import { Screen } from "src/generic/screen";
import { CreatePasswordHeader } from "../components/titledHeaders";
import { CreatePasswordForm } from "../passwords";

export default function CreatePasswordScreen() {
  return (
    <Screen header={<CreatePasswordHeader />}>
      <CreatePasswordForm />
    </Screen>
  );
}
