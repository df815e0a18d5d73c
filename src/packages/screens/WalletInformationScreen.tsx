import {
  WalletInformationSection,
  WalletInformationSectionDescription,
} from "../components/wallet/informationSections";
import { WalletFrame } from "../components/wallet/WalletFrame";
import { WalletInformationHeader } from "../components/walletHeaders";

export default function WalletInformationScreen() {
  return (
    <WalletFrame Header={WalletInformationHeader}>
      <WalletInformationSectionDescription />
      <WalletInformationSection />
    </WalletFrame>
  );
}
