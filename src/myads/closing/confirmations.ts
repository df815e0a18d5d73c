import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { _, withSubject } from "src/core";
import { type Ad, AdUtils } from "src/domain";
import { markAsArabic } from "src/kit";
import { useNavigateToMarkAsSold } from "src/navigation";
import { alerts } from "src/platform/alerts";
import { deactivateAdAction, deleteAdAction } from "../actions";

export function useFinalizeDeleteAd(): (ad: Ad, onDeleted?: () => void) => void {
  const dispatch = useDispatch();
  return useCallback(
    (ad, onDeleted) => {
      const onPress = () => {
        dispatch(deleteAdAction(ad));
        onDeleted?.();
      };
      alerts.alert(
        withSubject(_("Delete listing"), ad.title),
        _("You are about to delete your ad. You won't be able to undo this"),
        [
          { text: _("Cancel"), style: "cancel" },
          { text: _("Delete"), onPress },
        ],
      );
    },
    [dispatch],
  );
}

export function usePromptDeactivateAd(): (ad: Ad) => void {
  const dispatch = useDispatch();
  return useCallback(
    (ad) =>
      alerts.alert(
        withSubject(_("Deactivate your ad"), ad.title),
        _("Keep in mind that you may have to pay to post this ad again."),
        [
          { text: _("Cancel"), style: "cancel" },
          { text: _("Deactivate"), onPress: () => dispatch(deactivateAdAction(ad)) },
        ],
      ),
    [dispatch],
  );
}

/** Asks first whether the ad was sold, unless it never was live. */
export function usePromptDeleteAd(): (ad: Ad) => void {
  const finalizeDelete = useFinalizeDeleteAd();
  const markAsSold = useNavigateToMarkAsSold();
  return useCallback(
    (ad) => {
      if (AdUtils.isRejectedAd(ad)) {
        finalizeDelete(ad);
        return;
      }
      alerts.alert(_("Did you sell your ad?"), markAsArabic(ad.title), [
        { text: _("Yes"), onPress: () => markAsSold(ad) },
        { text: _("No"), onPress: () => finalizeDelete(ad) },
      ]);
    },
    [finalizeDelete, markAsSold],
  );
}
