import { useEffect } from "react";
import { keepAwake } from "src/platform/keepAwake";

/** A phone that locks itself would end a recording and silence a sound. */
export function useAwakePhone(isNeeded: boolean): void {
  useEffect(() => (isNeeded ? keepAwake.hold() : undefined), [isNeeded]);
}
