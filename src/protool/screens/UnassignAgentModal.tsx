import { _ } from "src/core";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { UnassignDialog } from "../agents/assignment/UnassignDialog";

export default function UnassignAgentModal() {
  const { ad } = useRouteParams(ModalRoutes.UNASSIGN_AGENT_MODAL);
  return (
    <UnassignDialog
      title={_("Unassign Agent")}
      text={_("You are about to unassign {0} from the ad: {1}.", {
        0: ad.agents[0]?.name ?? "",
        1: ad.title,
      })}
      ads={{ adsExternalIDs: [ad.externalID] }}
    />
  );
}
