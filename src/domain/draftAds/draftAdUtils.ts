import type { DraftAd, ExtraFields } from "../types";

export const DraftAdUtils = {
  /** The starting values of the ad form. */
  mapDraftAdToFormValues: (draft: DraftAd | null | undefined): ExtraFields =>
    draft ? { ...draft.extraFields, title: draft.title ?? "", description: draft.description ?? "" } : {},
};
