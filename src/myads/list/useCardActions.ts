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
import { type AdAction, findActions, NOTHING } from "./actionTables";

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

/** The buttons of an ad's card, and its sheet of options where it has any. */
export function useCardActions(ad: FullAd) {
  const dispatch = useDispatch();
  const commands = useCommands(ad);
  const mayBoost = useIsBTTFeaturedEnabledForCategory({
    categoryExternalID: AdUtils.getLeafCategory(ad)?.externalID,
  });
  const { buttons, options } = useIsUserDalmericAgent() ? NOTHING : findActions(ad, mayBoost);
  const track = (event: EventName, more?: EventParameters) =>
    dispatch(
      trackEventAction(createScreenTrackingEvent(PageType.MY_LISTINGS, event), {
        ...transformAdForTracking(ad),
        ...more,
      }),
    );

  const toButton = ({ label, run, event }: Command) => ({
    label,
    onPress() {
      if (event) {
        track(event);
      }
      run();
    },
  });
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
  return {
    buttons: buttons.map((button) => toButton(commands[button])),
    sheet: options.length > 0 ? sheet : undefined,
  };
}
