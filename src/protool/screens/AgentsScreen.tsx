import { _, addTestID, useSelector } from "src/core";
import { RowEndButton, renderButtonIcon } from "src/generic";
import { MainRoutes, ProtoolRoutes, useOpener } from "src/navigation";
import { selectUserProfile } from "src/session";
import { Icons } from "src/theme";
import { EventName, PageType, useTrackEvent } from "src/tracking";
import { AgentsFilters } from "../agents/list/AgentsFilters";
import { AgentsList } from "../agents/list/AgentsList";
import { createProToolEvent } from "../tracking";
import { selectUserAgency } from "../userAgencies";
import { ProToolScreen } from "./screenHeader";

const invitationEvent = createProToolEvent(PageType.PRO_TOOL_AGENTS, EventName.PRO_TOOL_INVITE_AGENT);
const plusIcon = renderButtonIcon(Icons.PLUS_OUTLINE);

function InviteAgentButton() {
  const openForm = useOpener(MainRoutes.PROTOOL_INVITE_AGENT);
  const track = useTrackEvent(invitationEvent);
  const agency = useSelector(selectUserAgency);
  const user = useSelector(selectUserProfile);
  const invite = () => {
    openForm();
    track({
      agency_id: agency?.id,
      agency_name: agency?.name,
      user_id: user?.externalID,
      user_name: user?.name,
    });
  };
  return (
    <RowEndButton {...addTestID("inviteAgent")} size="medium" accessoryRight={plusIcon} onPress={invite}>
      {_("Invite agent")}
    </RowEndButton>
  );
}

export default function AgentsScreen() {
  return (
    <ProToolScreen
      title={_("Agents")}
      route={ProtoolRoutes.AGENTS}
      renderRightAccessory={() => <InviteAgentButton />}
    >
      <AgentsFilters />
      <AgentsList />
    </ProToolScreen>
  );
}
