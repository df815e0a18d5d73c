import { DraftSearchFiltersType } from "src/core";

/** The one draft of filters that all profiles share. */
export const PROFILE_FILTERS = DraftSearchFiltersType.USER_PROFILE;
