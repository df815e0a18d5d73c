import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { useHelpAndSupportData } from "../help/useHelpAndSupportData";
import { OptionList } from "../optionList";

export default function HelpAndSupportScreen() {
  return (
    <Screen header={<BackHeader title={_("Help and Support")} />}>
      <OptionList options={useHelpAndSupportData()} />
    </Screen>
  );
}
