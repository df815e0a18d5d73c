import { useSyncExternalStore } from "react";

function everyMinute(look: () => void): () => void {
  const timer = setInterval(look, 60_000);
  return () => clearInterval(timer);
}

/** What `read` answers now, on screens that may stay open for hours. It has to answer a plain value. */
export const useEveryMinute = <Value extends string | number | boolean>(read: () => Value): Value =>
  useSyncExternalStore(everyMinute, read);
