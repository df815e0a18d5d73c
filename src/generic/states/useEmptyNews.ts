import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { useAnnouncement, useIsOnOpenPage } from "src/kit";

/** Many a list is empty for a moment, before its records come. */
const SETTLING_TIME = 1000;

/** Tells a screen reader that there is nothing, once people have the place before them and it has stayed empty. */
export function useEmptyNews(text: string): void {
  const isOnOpenPage = useIsOnOpenPage();
  const isInSight = useIsFocused() && isOnOpenPage;
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    if (isInSight) {
      const timer = setTimeout(setSettled, SETTLING_TIME, text);
      return () => clearTimeout(timer);
    }
  }, [isInSight, text]);
  useAnnouncement(settled);
}
