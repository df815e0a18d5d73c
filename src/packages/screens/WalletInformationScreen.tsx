import { _ } from "src/core";
import {
  WalletInformationSection,
  WalletInformationSectionDescription,
} from "../components/wallet/informationSections";
import { WalletFrame } from "../components/wallet/WalletFrame";

export default function WalletInformationScreen() {
  return (
    <WalletFrame title={_("Learn more")}>
      <WalletInformationSectionDescription />
      <WalletInformationSection />
    </WalletFrame>
  );
}
