import { useEffect, useState } from "react";
import { useSelector } from "src/core";
import {
  selectIsFeaturedBusinessLoaded,
  selectSearchedCategoryExternalID,
} from "src/protool/featuredBusiness/selectors";
import { selectHits } from "src/search/engine";

/** Milliseconds that hits which are there already wait. */
const LONGEST_WAIT = 500;

/**
 * The featured businesses stand above the cards, and would push them down by coming later. So the cards wait for them a
 * moment, and businesses that miss it wait for the next results.
 */
export function useFeaturedBusinessWait(): { isWaiting: boolean; isMissed: boolean } {
  const category = useSelector(selectSearchedCategoryExternalID);
  const isLoaded = useSelector(selectIsFeaturedBusinessLoaded);
  const hasHits = useSelector((state) => selectHits(state).length > 0);
  const [wait, setWait] = useState<{ category?: string; end?: "loaded" | "missed" }>({ category });
  if (wait.category !== category) {
    setWait({ category });
  } else if (isLoaded && wait.end !== "loaded" && !(wait.end && hasHits)) {
    setWait({ category, end: "loaded" });
  }

  const isWaiting = category !== undefined && hasHits && !wait.end;
  useEffect(() => {
    if (isWaiting) {
      const timer = setTimeout(() => setWait({ category, end: "missed" }), LONGEST_WAIT);
      return () => clearTimeout(timer);
    }
  }, [isWaiting, category]);
  return { isWaiting, isMissed: wait.end === "missed" };
}
