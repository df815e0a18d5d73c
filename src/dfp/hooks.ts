import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { useSelector } from "src/core";
import type { ReadableAd } from "src/domain";
import { InterstitialChannel, requestInterstitialAction } from "./actions";
import { selectVisibleIndices } from "./selectors";
import { useAdDetailsTargetingParams, useSearchTargetingParams } from "./targeting/hooks";

export const useIsInViewport = (index = -1): boolean => useSelector(selectVisibleIndices).includes(index);

export function useSearchScreenInterstitial(): void {
  const targeting = useSearchTargetingParams();
  useFocusEffect(
    useCallback(() => InterstitialChannel.put(requestInterstitialAction(targeting)), [targeting]),
  );
}

/** Asks once, for the ad that the page first shows. */
export function useAdDetailsInterstitial(ad: ReadableAd): void {
  const [targeting] = useState(useAdDetailsTargetingParams(ad));
  useEffect(() => InterstitialChannel.put(requestInterstitialAction(targeting)), [targeting]);
}
