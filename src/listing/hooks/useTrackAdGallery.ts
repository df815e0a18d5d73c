import { useMemo } from "react";
import { useDispatch } from "react-redux";
import type { ReadableAd } from "src/domain";
import { EventName, type EventParameters, PageSection, PageType, trackAdEvent } from "src/tracking";

const parameters = { page_type: PageType.AD_DETAIL, page_section: PageSection.AD_BODY };

/** `extraParams` win over those of a call. */
export function useTrackAdGallery(ad: ReadableAd, extraParams?: EventParameters) {
  const dispatch = useDispatch();
  return useMemo(() => {
    const track = (event: EventName) => (params?: EventParameters) => {
      dispatch(trackAdEvent({ event, parameters }, ad, { ...params, ...extraParams }));
    };
    return {
      trackClickEvent: track(EventName.GALLERY_PHOTOS_CLICK),
      trackScrollEvent: track(EventName.GALLERY_SCROLL),
    };
  }, [dispatch, ad, extraParams]);
}
