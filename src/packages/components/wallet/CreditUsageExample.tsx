import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useBrandName } from "src/api/settings";
import { _, useLocalizedBrandingCurrency } from "src/core";
import { Text, Toggle, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { BorderedCard } from "../BorderedCard";
import { SquareIcon } from "../SquareIcon";
import { textStyles } from "../textStyles";

const FLIP_AFTER = 2000;
const SAMPLE_BALANCE = 68;

function BalanceCard({ isUsed }: { isUsed: boolean }) {
  const theme = useTheme();
  const brandName = useBrandName();
  const currency = useLocalizedBrandingCurrency();
  const colors = isUsed
    ? { borderColor: theme.blue_02, backgroundColor: theme.blue_02 }
    : { borderColor: theme.grey_03 };
  return (
    <BorderedCard style={[styles.row, colors]}>
      <SquareIcon name={Icons.WALLET} size={40} />
      <View style={textStyles.filling}>
        <Text category="s1">{_("{brandName} Wallet", { brandName })}</Text>
        <Text category="p2">
          {`${_("Balance:")} `}
          <Text category="p2" style={isUsed && textStyles.struck}>{`${SAMPLE_BALANCE} ${currency}`}</Text>
          {isUsed && ` 0 ${currency}`}
        </Text>
      </View>
    </BorderedCard>
  );
}

/** Plays the payment page's wallet switch with made-up amounts. */
export function CreditUsageExample() {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOn(!isOn), FLIP_AFTER);
    return () => clearTimeout(timer);
  }, [isOn]);
  return (
    <>
      <View style={styles.row}>
        <Text style={textStyles.filling}>{_("Use wallet credit")}</Text>
        <Toggle size="medium" accessibilityLabel={_("Use wallet credit")} checked={isOn} onChange={setOn} />
      </View>
      <BalanceCard isUsed={isOn} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
});
