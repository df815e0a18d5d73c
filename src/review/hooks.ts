import { useMemo } from "react";
import { useSelector } from "src/core";
import { useNavigation } from "src/navigation";
import { EventName, useTrackedCallback } from "src/tracking";
import { selectCurrentOptionValue, selectIsNegativeReview, selectShownReason } from "./selectors";

export const useCurrentOptionValue = () => useSelector(selectCurrentOptionValue);
export const useIsNegativeReview = () => useSelector(selectIsNegativeReview);
export const useShownReason = () => useSelector(selectShownReason);

/** Closes the prompt without an answer. */
export function useTrackedCloseModal(): () => void {
  const navigation = useNavigation();
  const reason = useShownReason();
  const event = useMemo(() => ({ event: EventName.REVIEW_CANCEL, parameters: { reason } }), [reason]);
  return useTrackedCallback(navigation.goBack, event);
}
