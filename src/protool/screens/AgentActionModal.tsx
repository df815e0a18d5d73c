import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { _, useSelector } from "src/core";
import { Layout, Text } from "src/kit";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { Dimensions } from "src/theme";
import { handOverAds, removeAgent } from "../agents/actions";
import { AssignAgentSheet } from "../agents/assignment/AssignAgentSheet";
import { selectAgencyOwner } from "../agents/selectors";

/** Hands all ads of an agent to another one, and may remove the agent with that. */
export default function AgentActionModal() {
  const dispatch = useDispatch();
  const { agent, shouldRemoveAgent, title, subtitle } = useRouteParams(ModalRoutes.AGENT_ACTION_MODAL);
  const owner = useSelector(selectAgencyOwner);
  const [successor, choose] = useState(shouldRemoveAgent ? owner?.externalID : undefined);
  const confirm = () =>
    successor &&
    dispatch(
      shouldRemoveAgent
        ? removeAgent({ agentExternalID: agent.externalID, assignedAgentExternalID: successor })
        : handOverAds({ agentExternalID: successor, currentAgentExternalID: agent.externalID }),
    );
  return (
    <AssignAgentSheet
      title={title}
      isDestructive={shouldRemoveAgent}
      selectedAgentExternalID={successor}
      formerAgentExternalID={agent.externalID}
      onChange={choose}
      canConfirm={successor !== undefined && successor !== agent.externalID}
      onConfirm={confirm}
    >
      <View style={styles.introduction}>
        <Text appearance="hint">{subtitle}</Text>
        <Layout level="2" style={styles.facts}>
          <Text category="s1">{_("Agent: {0}", { 0: agent.name })}</Text>
          <Text>{_("Agent ID: {0}", { 0: agent.externalID })}</Text>
          <Text>{_("Number of ads: {0}", { 0: agent.totalAds })}</Text>
        </Layout>
        <Text category="s1">{_("New responsible agent:")}</Text>
      </View>
    </AssignAgentSheet>
  );
}

const { primarySpacing, secondarySpacing, elementSpacing, primaryBorderRadius } = Dimensions;
const styles = StyleSheet.create({
  introduction: { gap: primarySpacing, padding: primarySpacing, paddingTop: 0 },
  facts: { gap: elementSpacing, padding: secondarySpacing, borderRadius: primaryBorderRadius },
});
