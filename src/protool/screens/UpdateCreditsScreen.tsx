import { StyleSheet } from "react-native";
import { useFresh } from "src/api/fresh";
import { _, Resource, useSelector } from "src/core";
import { CloseHeader, KeyboardAwareScrollView, Screen } from "src/generic";
import { Text } from "src/kit";
import { MainRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { selectCurrentAgent } from "../agents/selectors";
import { AgentCredits } from "../credits/components/AgentCredits";
import { AssignCreditFooter } from "../credits/components/AssignCreditFooter";
import { AvailableCreditsBanner } from "../credits/components/balance";

const AgencyCredits = () => (
  <>
    <Text category="s1">{_("Agency Credits")}</Text>
    <AvailableCreditsBanner />
  </>
);

export default function UpdateCreditsScreen() {
  const params = useRouteParams(MainRoutes.PROTOOL_UPDATE_CREDITS);
  const agent = useSelector((state) => selectCurrentAgent(state, params.agent));
  useFresh(Resource.AGENCY_AGENTS);
  return (
    <Screen header={<CloseHeader title="" />}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        extraHeight={0}
        contentContainerStyle={styles.content}
      >
        <Text category="h5" role="heading">
          {_("Update Credits")}
        </Text>
        <AgencyCredits />
        <Text category="s1">{_("Agent Credits")}</Text>
        <AgentCredits agent={agent} />
      </KeyboardAwareScrollView>
      <AssignCreditFooter agent={agent} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: Dimensions.primarySpacing, padding: Dimensions.primarySpacing },
});
