import { StyleSheet, View } from "react-native";
import { useAvailableContactAction } from "src/ad";
import { _, addTestID, joinWithCommas, useSelector } from "src/core";
import { AdUtils, type Agent, type FullAd } from "src/domain";
import { HighlightedText, renderButtonIcon } from "src/generic";
import { Button, Text } from "src/kit";
import { MainRoutes, ModalRoutes, useOpener } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { EventName, PageType, useTrackedCallback } from "src/tracking";
import { AgentsFooter } from "../agents/list/AgentsList";
import { selectAgencyAgents } from "../agents/selectors";
import { createProToolEvent } from "../tracking";

const changeClick = createProToolEvent(PageType.PRO_TOOL_AD_DETAILS, EventName.PRO_TOOL_ASSIGN_AGENT);

const Line = (props: { text: string; testID: string }) => (
  <HighlightedText {...props} textProps={{ category: "p2" }} highlightedTextProps={{ category: "s2" }} />
);

function AssignedAgent({ ad, agent }: { ad: FullAd; agent: Agent }) {
  const ways = useAvailableContactAction(ad);
  const contactMethod = joinWithCommas(
    [
      ways.isChatAvailable && _("Chat"),
      ways.isPhoneAvailable && _("Phone"),
      ways.isSMSAvailable && _("SMS"),
      ways.isWhatsAppAvailable && _("WhatsApp"),
    ].filter((way) => way !== false),
  );
  return (
    <View style={styles.agent}>
      <Button
        {...addTestID("agentDetails")}
        size="medium"
        appearance="tertiary"
        accessoryRight={renderButtonIcon(Icons.EXTERNAL_LINK)}
        onPress={useOpener(MainRoutes.PROTOOL_AGENT_DETAILS, () => ({ agent }))}
      >
        {agent.name}
      </Button>
      <Line testID="agentCode" text={_("Agent code: <em>{0}</em>", { 0: agent.externalID })} />
      {agent.phoneNumber ? (
        <Line
          testID="phoneNumber"
          text={_("Phone number: <em>{0}</em>", { 0: `\u2066${agent.phoneNumber}\u2069` })}
        />
      ) : null}
      {contactMethod !== "" && (
        <Line
          testID="contactMethod"
          text={_("Contact method: <em>{contactMethod}</em>", { contactMethod })}
        />
      )}
    </View>
  );
}

export function AgentDetailsSection({ ad }: { ad: FullAd }) {
  const agent = useSelector(selectAgencyAgents).find(
    ({ externalID }) => externalID === ad.agents[0]?.externalID,
  );
  const areAgentsKnown = useSelector((state) => state.agencyAgents.data !== null);
  const isAwaited = ad.agents.length > 0 && !areAgentsKnown;
  const title = agent ? _("Change Agent") : _("Assign Agent");
  const assign = useOpener(ModalRoutes.ASSIGN_AGENTS_MODAL, () => ({ ad, title }));
  const change = useTrackedCallback(assign, changeClick);
  return (
    <>
      <Text category="h6" role="heading">
        {_("Agent Details")}
      </Text>
      {agent && <AssignedAgent ad={ad} agent={agent} />}
      {isAwaited && <AgentsFooter isEmpty placeholders={1} />}
      {!agent && !isAwaited && <Text>{_("Currently there is no agent assigned for this ad.")}</Text>}
      {AdUtils.isActiveAd(ad) && !isAwaited && (
        <Button
          {...addTestID(agent ? "changeAgent" : "assignAgent")}
          size="medium"
          appearance="outline"
          accessoryLeft={renderButtonIcon(Icons.PERSON_OUTLINE)}
          onPress={agent ? change : assign}
        >
          {title}
        </Button>
      )}
    </>
  );
}

const styles = StyleSheet.create({ agent: { alignItems: "flex-start", gap: Dimensions.ternarySpacing } });
