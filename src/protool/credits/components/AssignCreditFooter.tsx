import { StyleSheet, View } from "react-native";
import { useCreateResource } from "src/api";
import { _, addTestID, Resource, useSelector } from "src/core";
import { Layout, Text, useTheme } from "src/kit";
import { Dimensions, Shadows } from "src/theme";
import { creditsLeftTo } from "../../agents/selectors";
import type { OfAgent } from "../../agents/types";
import { ActionBar } from "../../components/ActionBar";
import { selectIsBalanceKnown, selectNewCredits } from "../selectors";
import { CreditsText } from "./CreditsText";

export function AssignCreditFooter({ agent }: OfAgent) {
  const assign = useCreateResource(Resource.CREDIT_INFO);
  const isKnown = useSelector(selectIsBalanceKnown);
  const credit = useSelector(selectNewCredits) ?? creditsLeftTo(agent);
  const difference = credit - creditsLeftTo(agent);
  return (
    <Layout
      style={[
        styles.bar,
        { borderColor: useTheme()["border-basic-color-4"] },
        difference !== 0 && styles.raised,
      ]}
    >
      {difference !== 0 && (
        <View {...addTestID("creditChange")} style={styles.change}>
          <Text style={styles.message}>
            {difference > 0
              ? _("Credits to add to {0}", { 0: agent.name })
              : _("Credits to remove from {0}", { 0: agent.name })}
          </Text>
          <CreditsText credits={Math.abs(difference)} />
        </View>
      )}
      <ActionBar
        confirmText={_("Update Credits")}
        disabled={difference === 0 || !isKnown}
        onConfirm={() => assign({ agent, credit })}
      />
    </Layout>
  );
}

const { primarySpacing, contentSpacing } = Dimensions;
const styles = StyleSheet.create({
  bar: { borderTopWidth: 1 },
  raised: { borderTopStartRadius: 28, borderTopEndRadius: 28, boxShadow: Shadows.sheet },
  change: {
    flexDirection: "row",
    alignItems: "center",
    gap: primarySpacing,
    paddingHorizontal: primarySpacing,
    paddingTop: contentSpacing,
  },
  message: { flex: 1 },
});
