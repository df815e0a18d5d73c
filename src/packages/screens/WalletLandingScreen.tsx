import { useIsAwaited } from "src/api";
import { Resource } from "src/core";
import { LoadingOverlay } from "src/generic";
import {
  WalletActionsSection,
  WalletCreditUsageSection,
  WalletHeroSection,
} from "../components/wallet/landingSections";
import { WalletFrame } from "../components/wallet/WalletFrame";
import { WalletLandingHeader } from "../components/walletHeaders";
import { useLoadWalletOnMount } from "../wallet";

export default function WalletLandingScreen() {
  const isLoading = useIsAwaited(Resource.WALLET_BALANCE);
  useLoadWalletOnMount();
  return (
    <WalletFrame Header={WalletLandingHeader} overlay={isLoading && <LoadingOverlay />}>
      <WalletHeroSection />
      <WalletActionsSection />
      <WalletCreditUsageSection />
    </WalletFrame>
  );
}
