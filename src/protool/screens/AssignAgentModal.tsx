import { useState } from "react";
import { useDispatch } from "react-redux";
import { ModalRoutes, useRouteParams } from "src/navigation";
import { handOverAds } from "../agents/actions";
import { AssignAgentSheet } from "../agents/assignment/AssignAgentSheet";

export default function AssignAgentModal() {
  const dispatch = useDispatch();
  const { ad, title } = useRouteParams(ModalRoutes.ASSIGN_AGENTS_MODAL);
  const [chosen, choose] = useState<string>();
  return (
    <AssignAgentSheet
      title={title}
      selectedAgentExternalID={chosen ?? ad.agents[0]?.externalID}
      onChange={choose}
      canConfirm={chosen !== undefined}
      onConfirm={() =>
        chosen && dispatch(handOverAds({ agentExternalID: chosen, adsExternalIDs: [ad.externalID] }))
      }
    />
  );
}
