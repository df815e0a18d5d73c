import { useBrandName } from "src/api/settings";
import { _, useSelector } from "src/core";
import { LoadingOverlay } from "src/generic";
import {
  WalletActionsSection,
  WalletCreditUsageSection,
  WalletHeroSection,
} from "../components/wallet/landingSections";
import { WalletFrame } from "../components/wallet/WalletFrame";
import { selectIsLoadingWallet, useLoadMissingWallet } from "../wallet";

export default function WalletLandingScreen() {
  const brandName = useBrandName();
  const isLoading = useSelector(selectIsLoadingWallet);
  useLoadMissingWallet();
  return (
    <WalletFrame title={_("{brandName} Wallet", { brandName })} overlay={isLoading && <LoadingOverlay />}>
      <WalletHeroSection />
      <WalletActionsSection />
      <WalletCreditUsageSection />
    </WalletFrame>
  );
}
