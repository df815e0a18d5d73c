import { useEffect, useRef } from "react";
import type { ScrollView } from "react-native";
import { FilterValues, useStore } from "src/core";
import type { Location } from "src/domain";
import { getFilterCollection } from "src/search/engine";

/** Another place starts at the top. It listens to the store itself, so that the screen is not drawn anew. */
export function useScrollToTopOnFilterChange() {
  const scroller = useRef<ScrollView>(null);
  const store = useStore();
  useEffect(() => {
    const readPlace = () =>
      getFilterCollection(store.getState()).getFilterValue<Location | null>(FilterValues.location)
        ?.externalID ?? "";
    let shown = readPlace();
    return store.subscribe(() => {
      const place = readPlace();
      if (place !== shown) {
        shown = place;
        scroller.current?.scrollTo({ x: 0, y: 0, animated: false });
      }
    });
  }, [store]);
  return scroller;
}
