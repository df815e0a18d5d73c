import type { StyleProp, ViewStyle } from "react-native";
import type { ServicesProvider } from "../system";

export interface Targeting {
  /** A key without a value is not sent. */
  customTargeting: Readonly<Record<string, unknown>>;
  /** The web page with the same content. */
  contentURL: string;
}

/** An ad as the ad server hands it over. */
export interface Creative {
  id: string;
  /** A native ad may come without one. */
  image: string | null;
  /** What the picture says, for those who cannot see it. */
  text: string;
  width: number;
  height: number;
  clickURL: string;
}

export interface AdFailure {
  code: string;
}

export interface BannerRequest {
  service: ServicesProvider;
  adUnitID: string;
  /** In the order of preference. */
  sizes: readonly string[];
  requestedSize?: string;
  /** The room for a fluid banner. */
  width: number;
  targeting?: Targeting;
}

export interface BannerViewProps extends BannerRequest {
  /** A banner that was loaded under this key is shown again without a request. Only another key loads anew. */
  cacheKey: string;
  /** Tells screen readers that it is advertising. */
  label: string;
  onSizeChange?: (size: { height: number }) => void;
  onAdFailedToLoad?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface NativeAd {
  image: string | null;
  text: string;
  recordImpression(): void;
  click(): void;
}

export interface NativeAdsManager {
  /** Rejects when there is no ad to show. */
  load(formats: readonly string[], targeting: Targeting): Promise<NativeAd>;
}

export type InterstitialEvent =
  { type: "loaded" | "closed" | "failedToOpen" } | { type: "failedToLoad"; failure: AdFailure };

/** The app's one full-screen ad. */
export interface Interstitial {
  setTestDevices(devices: readonly string[]): void;
  setAdUnitID(adUnitID: string): void;
  setTargeting(targeting: Targeting): void;
  onEvent(listener: (event: InterstitialEvent) => void): () => void;
  /** Returns at once; an event tells how it ended. */
  requestAd(): void;
  showAd(): void;
  /** What the view that draws the ad needs. */
  getShown(): Creative | null;
  onShownChange(listener: () => void): () => void;
  close(): void;
}
