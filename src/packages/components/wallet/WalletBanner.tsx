import { StyleSheet, View } from "react-native";
import { useShouldHideWallet } from "src/api";
import { useFresh } from "src/api/fresh";
import { useBrandName } from "src/api/settings";
import { _, addTestID, Resource, useLocalizedBrandingCurrency } from "src/core";
import { TouchableIcon } from "src/generic";
import { Text, Touchable, useTheme } from "src/kit";
import { MainRoutes, useOpener } from "src/navigation";
import { useIsUserDalmericAgent, useIsUserProAgent } from "src/session";
import { Dimensions, Icons } from "src/theme";
import { EventName, PageType, useTrackedCallback } from "src/tracking";
import { useWalletBalance } from "../../wallet";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";

const parameters = { page_type: PageType.MY_PROFILE };
const WALLET_EVENT = { event: EventName.WALLET_CLICK, parameters };
const INFORMATION_EVENT = { event: EventName.WALLET_INFORMATION_CLICK, parameters };

/** The balance on the account tab. */
export function WalletBanner() {
  const theme = useTheme();
  const wallet = useWalletBalance();
  useFresh(Resource.WALLET_BALANCE);
  const brandName = useBrandName();
  const currency = useLocalizedBrandingCurrency();
  const isHidden = [useShouldHideWallet(), useIsUserProAgent(), useIsUserDalmericAgent()].includes(true);
  const openWallet = useTrackedCallback(useOpener(MainRoutes.WALLET), WALLET_EVENT);
  const openInformation = useTrackedCallback(useOpener(MainRoutes.WALLET_INFORMATION), INFORMATION_EVENT);
  if (!wallet || isHidden) {
    return null;
  }
  return (
    <View style={[styles.banner, { backgroundColor: theme["wallet-background"] }]}>
      <Touchable
        {...addTestID("walletBalance")}
        activeOpacity={1}
        onPress={openWallet}
        style={styles.balance}
      >
        <SquareIcon name={Icons.WALLET} size={40} />
        <View style={textStyles.filling}>
          <Text category="s1">{_("{brandName} Wallet", { brandName })}</Text>
          <Text {...addTestID("walletBalanceText")} category="p2">
            {_("Balance: {0} {currency}", { 0: String(wallet.balance || 0), currency })}
          </Text>
        </View>
      </Touchable>
      <TouchableIcon
        accessibilityLabel={_("Learn more")}
        name={Icons.INFO}
        width={iconSecondary}
        height={iconSecondary}
        fill={theme["text-hint-color"]}
        onPress={openInformation}
      />
    </View>
  );
}

const { primarySpacing, secondarySpacing, ternarySpacing, iconSecondary, primaryBorderRadius } = Dimensions;

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    marginHorizontal: primarySpacing,
    marginVertical: ternarySpacing,
    paddingEnd: primarySpacing,
    borderRadius: primaryBorderRadius,
  },
  balance: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: secondarySpacing,
    padding: secondarySpacing,
    borderRadius: primaryBorderRadius,
  },
});
