import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { OptionList } from "src/generic/rows";
import { useHelpAndSupportData } from "../help/useHelpAndSupportData";

export default function HelpAndSupportScreen() {
  return (
    <Screen header={<BackHeader title={_("Help and Support")} />}>
      <OptionList options={useHelpAndSupportData()} />
    </Screen>
  );
}
