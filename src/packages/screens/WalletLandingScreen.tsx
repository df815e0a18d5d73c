import { useSelector } from "src/core";
import { LoadingOverlay } from "src/generic";
import {
  WalletActionsSection,
  WalletCreditUsageSection,
  WalletHeroSection,
} from "../components/wallet/landingSections";
import { WalletFrame } from "../components/wallet/WalletFrame";
import { WalletLandingHeader } from "../components/walletHeaders";
import { selectIsLoadingWallet, useLoadWalletOnMount, useWalletBalance } from "../wallet";

export default function WalletLandingScreen() {
  const wallet = useWalletBalance();
  const isLoading = useSelector(selectIsLoadingWallet) && !wallet;
  useLoadWalletOnMount();
  return (
    <WalletFrame Header={WalletLandingHeader} overlay={isLoading && <LoadingOverlay />}>
      <WalletHeroSection />
      <WalletActionsSection />
      <WalletCreditUsageSection />
    </WalletFrame>
  );
}
