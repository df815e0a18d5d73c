import { memo } from "react";
import { _, addTestID, PostAdRefererAction } from "src/core";
import type { Ad } from "src/domain";
import { Button, type ButtonProps } from "src/kit";
import type { TrackedEvent } from "src/tracking";
import { previewAd } from "../actions";
import { useIsFreeAdUndertakingAvailable } from "../hooks";

interface PreviewAdButtonProps extends Pick<ButtonProps, "appearance" | "size" | "style"> {
  ad: Ad;
  trackedEvent: TrackedEvent;
  text?: string;
  referer?: PostAdRefererAction;
}

/** Shows the posted ad; a new one that qualifies for the free-ad undertaking goes there first. */
export const PreviewAdButton = memo(function PreviewAdButton({
  ad,
  trackedEvent,
  text = _("Preview Ad"),
  referer,
  appearance = "outline",
  size = "medium",
  style,
}: PreviewAdButtonProps) {
  const leadsToUndertaking = useIsFreeAdUndertakingAvailable(ad) && referer === PostAdRefererAction.CREATE;
  if (referer === PostAdRefererAction.FREE_AD_UNDERTAKING) {
    return null;
  }
  return (
    <Button
      {...addTestID("previewAdButton")}
      appearance={appearance}
      size={size}
      style={style}
      onPress={() => previewAd(ad, trackedEvent, referer)}
    >
      {leadsToUndertaking ? _("Skip") : text}
    </Button>
  );
});
