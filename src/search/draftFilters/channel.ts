import { buffers, channel } from "redux-saga";
import type { DraftFiltersAction } from "../constants";

/** Carries the commands of the filter screens; no reducer sees them. */
export const DeferFiltersChannel = channel<DraftFiltersAction>(buffers.expanding(3));
