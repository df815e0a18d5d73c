import { useEffect, useState } from "react";
import { hasPassed, Storage } from "src/core";

const DAY = 24 * 60 * 60 * 1000;

/** Whether a prompt that is called for has kept quiet long enough since the time stored under its key. */
export function useShouldShowBanner(isCalledFor: boolean, storageKey: string, quietDays: number): boolean {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    if (!isCalledFor) {
      return;
    }
    let isWanted = true;
    void Storage.getData(storageKey).then((last) => {
      if (isWanted) {
        setDue(typeof last !== "number" || hasPassed(quietDays * DAY, last));
      }
    });
    return () => {
      isWanted = false;
      setDue(false);
    };
  }, [isCalledFor, storageKey, quietDays]);
  return isDue;
}
