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
        // The toolkit's sticky header ignores the first 0. On Android no second one follows by itself, and the header
        // would go on taking presses where it stood before.
        scroller.current?.scrollTo({ x: 0, y: 1, animated: false });
        scroller.current?.scrollTo({ x: 0, y: 0, animated: false });
      }
    });
  }, [store]);
  return scroller;
}
