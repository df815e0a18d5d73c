import { useState } from "react";
import { type RootState, useSelector } from "src/core";

/** The record with this identifier, kept while a screen further on puts its own in the slice. */
export function useStoredRecord<Held extends { externalID: string }>(
  selectHeld: (state: RootState) => Held | null,
  externalID: string,
): Held | null {
  const ifOwn = (held: Held | null) => (held?.externalID === externalID ? held : null);
  const stored = useSelector((state) => ifOwn(selectHeld(state)));
  const [kept, keep] = useState(stored);
  if (stored !== null && stored !== kept) {
    keep(stored);
  }
  return stored ?? ifOwn(kept);
}
