import { useEffect, useState } from "react";

/**
 * Whether `shown` has been in view for a while, in milliseconds. What comes under the finger must not be pressed unseen: by
 * the second tap on a button that stood there, or as somebody else changes it. Null stands for nothing in view.
 */
export function useHasBeenSeen(shown: string | null, time = 1000): boolean {
  const [seen, setSeen] = useState<string | null>(null);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(shown), time);
    return () => {
      clearTimeout(timer);
      setSeen(null);
    };
  }, [shown, time]);
  return seen === shown;
}
