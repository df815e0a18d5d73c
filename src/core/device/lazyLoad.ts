import { useEffect, useState } from "react";
import { interactions } from "src/platform/interactions";

/** Turns true once the screen has been drawn and has come to rest. */
export function useLazyLoad(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => interactions.runAfter(() => setIsReady(true)), []);
  return isReady;
}
