import { useDispatch } from "react-redux";
import { useIsBTTFeaturedEnabledForCategory } from "src/categories";
import { _, useSelector } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { useCommands } from "src/myads/list";
import { ModalRoutes, useNavigation } from "src/navigation";
import { selectIsCreditBasedUser, selectIsUserProAdmin } from "src/session";
import {
  EventName,
  type EventParameters,
  PageType,
  trackEventAction,
  transformAdForTracking,
} from "src/tracking";
import { createProToolEvent } from "../../tracking";
import { useMayChangeAd } from "../../userAgencies";
import { type AdCTAActionType, AgentAction, findButtons, getActionTypesByVirtualState } from "./actionTables";

function useTrack() {
  const dispatch = useDispatch();
  return (event: EventName, more?: EventParameters) =>
    void dispatch(trackEventAction(createProToolEvent(PageType.MY_LISTINGS, event), more));
}

const useMayBoost = (ad: FullAd) =>
  useIsBTTFeaturedEnabledForCategory({ categoryExternalID: AdUtils.getLeafCategory(ad)?.externalID });

/** Agents who have credits may spend them on their colleagues' ads. */
export function useIsOffered(ad: FullAd): (action: AdCTAActionType) => boolean {
  const mayChange = useMayChangeAd(ad);
  const hasCredits = useSelector(selectIsCreditBasedUser);
  return (action) => mayChange || (hasCredits && action === "sellFaster");
}

/** The buttons under an ad's card. */
export function useAdMainCTAs(ad: FullAd) {
  const commands = useCommands(ad);
  const track = useTrack();
  const isOffered = useIsOffered(ad);
  const actions = findButtons(ad, useMayBoost(ad)).filter(isOffered);
  return actions.map((action) => {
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
    [AgentAction.ASSIGN_AGENT]: choose(_("Assign Agent")),
    [AgentAction.CHANGE_AGENT]: choose(_("Change Agent")),
    [AgentAction.REMOVE_AGENT]: {
      label: _("Unassign Agent"),
      run: () => navigation.navigate(ModalRoutes.UNASSIGN_AGENT_MODAL, { ad }),
      event: EventName.PRO_TOOL_UNASSIGN_AGENT,
    },
  };
}

function useActionButtons(ad: FullAd, includeMainActions: boolean) {
  const ofAgents = useAgentCommands(ad);
  const commands = { ...useCommands(ad), ...ofAgents };
  const track = useTrack();
  const types = getActionTypesByVirtualState(ad, {
    isEnabledBTTForFeaturedAd: useMayBoost(ad),
    isAgencyOwner: useSelector(selectIsUserProAdmin),
    includeMainActions,
  });
  return types.filter(useIsOffered(ad)).map((type) => {
    const { label, run, event } = commands[type];
    const callback = () => {
      run();
      if (type in ofAgents && event) {
        track(event);
      } else {
        track(EventName.MY_ADS_OPTION_CLICK, {
          ...transformAdForTracking(ad),
          value: type === "markAsSold" ? "mark-as-sold" : type,
        });
      }
    };
    return { title: label, callback, destructive: type === "delete" };
  });
}

/** What an options button needs for the ad; nothing when the ad offers no option. */
export function useAdCTAOptions(ad: FullAd, { includeMainActions = false } = {}) {
  const entries = useActionButtons(ad, includeMainActions);
  const track = useTrack();
  return entries.length === 0
    ? undefined
    : {
        options: [...entries.map(({ title }) => title), _("Cancel")],
        cancelButtonIndex: entries.length,
        destructiveButtonIndex: entries.findIndex(({ destructive }) => destructive),
        callback: (index: number) => entries[index]?.callback(),
        onPress: () => track(EventName.MY_ADS_OPTIONS_OPENED, transformAdForTracking(ad)),
      };
}
