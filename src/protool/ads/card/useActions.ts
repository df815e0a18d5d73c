import { useDispatch } from "react-redux";
import { useIsBTTFeaturedEnabledForCategory } from "src/categories";
import { _, useSelector } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { useCommands } from "src/myads/list";
import { ModalRoutes, useNavigation } from "src/navigation";
import { selectIsUserProAdmin } from "src/session";
import {
  EventName,
  type EventParameters,
  PageType,
  trackEventAction,
  transformAdForTracking,
} from "src/tracking";
import { createProToolEvent } from "../../tracking";
import { type AgentAction, findButtons, getActionTypesByVirtualState } from "./actionTables";

function useTrack() {
  const dispatch = useDispatch();
  return (event: EventName, more?: EventParameters) =>
    void dispatch(trackEventAction(createProToolEvent(PageType.MY_LISTINGS, event), more));
}

const useMayBoost = (ad: FullAd) =>
  useIsBTTFeaturedEnabledForCategory({ categoryExternalID: AdUtils.getLeafCategory(ad)?.externalID });

/** The buttons under an ad's card. */
export function useAdMainCTAs(ad: FullAd) {
  const commands = useCommands(ad);
  const track = useTrack();
  return findButtons(ad, useMayBoost(ad)).map((action) => {
    const { label, run, event } = commands[action];
    const onPress = () => {
      if (event) {
        track(event, transformAdForTracking(ad));
      }
      run();
    };
    return { label: action === "sellFaster" ? _("Promote") : label, onPress };
  });
}

function useAgentCommands(ad: FullAd): Record<AgentAction, { label: string; run(): void; event: EventName }> {
  const navigation = useNavigation();
  const choose = (title: string) => ({
    label: title,
    run: () => navigation.navigate(ModalRoutes.ASSIGN_AGENTS_MODAL, { ad, title }),
    event: EventName.PRO_TOOL_ASSIGN_AGENT,
  });
  return {
    assignAgent: choose(_("Assign Agent")),
    changeAgent: choose(_("Change Agent")),
    unassignAgent: {
      label: _("Unassign Agent"),
      run: () => navigation.navigate(ModalRoutes.UNASSIGN_AGENT_MODAL, { ad }),
      event: EventName.PRO_TOOL_UNASSIGN_AGENT,
    },
  };
}

/** What an options button needs for the ad; nothing when the ad offers no option. */
export function useAdCTAOptions(ad: FullAd, { includeMainActions = false } = {}) {
  const ofAgents = useAgentCommands(ad);
  const commands = { ...useCommands(ad), ...ofAgents };
  const track = useTrack();
  const options = getActionTypesByVirtualState(ad, {
    mayBoostFeaturedAd: useMayBoost(ad),
    isAdmin: useSelector(selectIsUserProAdmin),
    includeMainActions,
  });
  const callback = (index: number) => {
    const chosen = options[index];
    if (!chosen) {
      return;
    }
    const { run, event } = commands[chosen];
    run();
    if (chosen in ofAgents && event) {
      track(event);
    } else {
      track(EventName.MY_ADS_OPTION_CLICK, {
        ...transformAdForTracking(ad),
        value: chosen === "markAsSold" ? "mark-as-sold" : chosen,
      });
    }
  };
  return options.length === 0
    ? undefined
    : {
        options: [...options.map((option) => commands[option].label), _("Cancel")],
        cancelButtonIndex: options.length,
        destructiveButtonIndex: options.indexOf("delete"),
        callback,
        onPress: () => track(EventName.MY_ADS_OPTIONS_OPENED, transformAdForTracking(ad)),
      };
}
