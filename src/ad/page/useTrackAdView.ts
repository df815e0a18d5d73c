import { useEffect } from "react";
import { useDispatch } from "react-redux";
import type { Ad } from "src/domain";
import { askForReviewOnAdView } from "src/review/actions";
import { EventName, PageType, trackAdEvent, trackAdView } from "src/tracking";
import { v4 as createUUID } from "uuid";
import { useKept } from "./memory";

const PAGE_VIEW = { event: EventName.PAGE_VIEW, parameters: { page_type: PageType.AD_DETAIL } };

/** Counts a buyer's visit once, when the full ad is there. */
export function useTrackAdView(isFullAd: boolean, ad: Ad): void {
  const dispatch = useDispatch();
  const isCounted = useKept("isCounted", false);
  const mayAskForReview = useKept("mayAskForReview", true);
  useEffect(() => {
    if (mayAskForReview.current) {
      mayAskForReview.current = false;
      dispatch(askForReviewOnAdView());
    }
  }, [dispatch, mayAskForReview]);
  useEffect(() => {
    if (isFullAd && !isCounted.current) {
      isCounted.current = true;
      const eventID = createUUID();
      dispatch(trackAdView(ad, eventID));
      dispatch(trackAdEvent(PAGE_VIEW, ad, { event_id: eventID }));
    }
  }, [dispatch, isCounted, isFullAd, ad]);
}
