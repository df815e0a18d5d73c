import { StyleSheet } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { AnimatedScreenHeader, type AnimatedScreenHeaderProps, HeaderBackButton } from "src/generic";

type Props = Pick<AnimatedScreenHeaderProps, "scrollValue">;

/** The picture at the top of the wallet shows through. */
export const WalletLandingHeader = ({ scrollValue }: Props) => (
  <AnimatedScreenHeader
    title={_("{brandName} Wallet", { brandName: useBrandName() })}
    accessoryLeft={HeaderBackButton}
    scrollValue={scrollValue}
    style={styles.transparent}
  />
);

export const WalletInformationHeader = ({ scrollValue }: Props) => (
  <AnimatedScreenHeader title={_("Learn more")} accessoryLeft={HeaderBackButton} scrollValue={scrollValue} />
);

const styles = StyleSheet.create({ transparent: { backgroundColor: "transparent" } });
