/*
 * Turns backend answers into the shapes used by the app, and a verification photo into the form
 * that is sent.
 */
import { EMPTY_ARRAY } from "src/core";
import { currentLocalization, localize } from "../localization";
import type {
  AdModerationDetails,
  AdModerationDetailsDocument,
  PopularSearchEntry,
  PopularSearchesDocument,
  VerificationImage,
  VerificationImageDTO,
} from "../types";

/** The backend sends the message in the language asked for, so its twin is never chosen. */
export const transformAdModerationDetails = (details: AdModerationDetailsDocument): AdModerationDetails =>
  localize(details, { ...currentLocalization(), isMergedIndexEnabled: false });

/**
 * Only the first document counts. Its entries are copied into a new array, while an empty answer
 * gives the shared EMPTY_ARRAY, the same object each time.
 */
export const transformPopularSearches = (
  searches: readonly PopularSearchesDocument[],
): readonly PopularSearchEntry[] => (searches[0] ? [...searches[0].popularSearchEntry] : EMPTY_ARRAY);

export const transformVerificationImageToDTO = (image: VerificationImage): VerificationImageDTO => ({
  imageID: image.externalID,
  imageType: image.purpose,
});
