import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { ProgressBar } from "src/generic";
import { Icon, Text, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { creditsLeftTo } from "../../agents/selectors";
import type { OfAgent } from "../../agents/types";
import { useCardFrame } from "../../components/cardFrame";
import { ExpiryRow, UsageRow } from "./balance";
import { CreditsText } from "./CreditsText";

export function AvailableAgentCredits({ agent }: OfAgent) {
  const { totalCredits, usedCredits } = agent;
  return (
    <View style={[useCardFrame(), styles.card]}>
      <View style={styles.header}>
        <View>
          <Text>{_("Available Credits")}</Text>
          <CreditsText credits={creditsLeftTo(agent)} textCategory="h4" />
        </View>
        <Icon name={Icons.PERSON} width={64} height={64} fill={useTheme().grey_02} />
      </View>
      <UsageRow used={usedCredits} total={totalCredits} />
      <ProgressBar
        maxValue={totalCredits}
        currentValue={usedCredits}
        width={screenWidth - 4 * primarySpacing}
      />
      <ExpiryRow />
    </View>
  );
}

const { primarySpacing, ternarySpacing, screenWidth } = Dimensions;
const styles = StyleSheet.create({
  card: { gap: ternarySpacing, padding: primarySpacing },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
