import type { RouteHistory } from "src/navigation";
import type { AdFailure, Targeting } from "src/platform/displayAds";
import type { InterstitialActions } from "./constants";

export interface DFPState {
  visibleIndices: readonly number[];
}

declare module "src/core/state/types" {
  interface RootState {
    dfp: DFPState;
  }
}

type Types = typeof InterstitialActions;

export interface DisplayInterstitialMessage {
  type: Types["DISPLAY_AD"];
  currentRouteName: string;
  /** The last one is the screen that the user came from. */
  previousRoutes: RouteHistory;
}

export type InterstitialMessage =
  | { type: Types["REQUEST_AD"]; targeting: Targeting }
  | { type: Types["AD_FAILED_TO_LOAD"]; event: AdFailure }
  | { type: Types["AD_LOADING" | "AD_LOADED" | "AD_CLOSED"] }
  | DisplayInterstitialMessage;
