import { useDispatch } from "react-redux";
import { useIsBTTFeaturedEnabledForCategory } from "src/categories";
import { _ } from "src/core";
import { AdUtils, type FullAd } from "src/domain";
import { useGoToEditAd, useNavigateToLearnMoreModal, useNavigateToMarkAsSold } from "src/navigation";
import {
  useCanPostAdForFree,
  useNavigateToPostNowWithLimitExceeded,
  useNavigateToSellFaster,
  usePostAdNow,
} from "src/posting";
import { useIsUserDalmericAgent } from "src/session";
import {
  createScreenTrackingEvent,
  EventName,
  type EventParameters,
  PageType,
  PostAdFlowType,
  trackEventAction,
  transformAdForTracking,
} from "src/tracking";
import { useFinalizeDeleteAd, usePromptDeactivateAd, usePromptDeleteAd } from "../closing";
import { type AdAction, findActions, NOTHING, type Offered } from "./actionTables";

interface Command {
  label: string;
  run(): void;
  /** Tracked when it is pressed as a button. */
  event?: EventName;
}

export function useCommands(ad: FullAd): Record<AdAction, Command> {
  const edit = useGoToEditAd();
  const remove = useFinalizeDeleteAd();
  const promptDelete = usePromptDeleteAd();
  const promptDeactivate = usePromptDeactivateAd();
  const markAsSold = useNavigateToMarkAsSold();
  const learnMore = useNavigateToLearnMoreModal();
  const postForFree = { run: usePostAdNow(ad), event: EventName.AD_POST_NOW };
  const payToPost = { run: useNavigateToPostNowWithLimitExceeded(ad) };
  return {
    edit: { label: _("Edit"), run: () => edit(ad, PostAdFlowType.EDIT) },
    republish: { label: _("Republish"), run: () => edit(ad, PostAdFlowType.REPUBLISH) },
    remove: { label: _("Remove"), run: () => remove(ad) },
    delete: { label: _("Delete"), run: () => promptDelete(ad) },
    deactivate: { label: _("Deactivate"), run: () => promptDeactivate(ad) },
    markAsSold: { label: _("Mark as sold"), run: () => markAsSold(ad), event: EventName.AD_MARK_AS_SOLD },
    learnMore: { label: _("Learn more"), run: () => learnMore(ad) },
    sellFaster: {
      label: _("Sell faster now"),
      run: useNavigateToSellFaster(ad),
      event: EventName.SELL_FASTER,
    },
    post: { label: _("Post"), ...(useCanPostAdForFree(ad) ? postForFree : payToPost) },
  };
}

function useOfferedActions(ad: FullAd): Offered {
  const isEnabledBTTForFeaturedAd = useIsBTTFeaturedEnabledForCategory({
    categoryExternalID: AdUtils.getLeafCategory(ad)?.externalID,
  });
  return useIsUserDalmericAgent() ? NOTHING : findActions(ad, isEnabledBTTForFeaturedAd);
}

function useTrackCardEvent(ad: FullAd) {
  const dispatch = useDispatch();
  return (event: EventName, more?: EventParameters) =>
    dispatch(
      trackEventAction(createScreenTrackingEvent(PageType.MY_LISTINGS, event), {
        ...transformAdForTracking(ad),
        ...more,
      }),
    );
}

/** The buttons in the footer of an ad's card. */
export function useButtonCTAs(ad: FullAd) {
  const commands = useCommands(ad);
  const track = useTrackCardEvent(ad);
  return useOfferedActions(ad).buttons.map((action) => {
    const { label, run, event } = commands[action];
    const onPress = () => {
      if (event) {
        track(event);
      }
      run();
    };
    return { label, onPress };
  });
}

/** The sheet behind the dots of an ad's card, where it has any options. */
export function useStateToOptions(ad: FullAd) {
  const commands = useCommands(ad);
  const track = useTrackCardEvent(ad);
  const { options } = useOfferedActions(ad);
  const sheet = {
    options: [...options.map((option) => commands[option].label), _("Cancel")],
    cancelButtonIndex: options.length,
    destructiveButtonIndex: options.indexOf("delete"),
    onPress: () => track(EventName.MY_ADS_OPTIONS_OPENED),
    callback(index: number) {
      const chosen = options[index];
      if (chosen) {
        commands[chosen].run();
        track(EventName.MY_ADS_OPTION_CLICK, { value: chosen === "markAsSold" ? "mark-as-sold" : chosen });
      }
    },
  };
  return options.length > 0 ? sheet : undefined;
}
