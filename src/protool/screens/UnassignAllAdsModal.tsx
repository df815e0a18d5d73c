import { _ } from "src/core";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { UnassignDialog } from "../agents/assignment/UnassignDialog";

export default function UnassignAllAdsModal() {
  const { agent } = useRouteParams(ModalRoutes.UNASSIGN_AGENT_ADS_MODAL);
  return (
    <UnassignDialog
      title={_("Unassign Agent Ads")}
      text={_("You are about to unassign {0} from all their ads.", { 0: agent.name })}
      ads={{ currentAgentExternalID: agent.externalID }}
    />
  );
}
