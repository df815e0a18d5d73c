import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { AnimatedScreenHeader, type AnimatedScreenHeaderProps, HeaderBackButton } from "src/generic";

export type WalletHeaderProps = Pick<AnimatedScreenHeaderProps, "scrollValue">;

export const WalletLandingHeader = ({ scrollValue }: WalletHeaderProps) => (
  <AnimatedScreenHeader
    title={_("{brandName} Wallet", { brandName: useBrandName() })}
    accessoryLeft={HeaderBackButton}
    scrollValue={scrollValue}
  />
);

export const WalletInformationHeader = ({ scrollValue }: WalletHeaderProps) => (
  <AnimatedScreenHeader title={_("Learn more")} accessoryLeft={HeaderBackButton} scrollValue={scrollValue} />
);
