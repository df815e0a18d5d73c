import { createContext, type ReactNode, useContext, useEffect, useState } from "react";
import { ErrorTracker, isIOS } from "src/core";
import { type PermissionStatus, permissions } from "src/platform/permissions";

type TrackingStatus = "authorized" | "denied" | "unavailable" | "not-determined";

/** The permissions service calls "denied" what may still be asked for, and "blocked" what was refused. */
const STATUSES: Record<PermissionStatus, TrackingStatus> = {
  granted: "authorized",
  limited: "authorized",
  blocked: "denied",
  denied: "denied",
  unavailable: "unavailable",
};

async function askForTracking(): Promise<TrackingStatus> {
  const known = await permissions.check("appTracking");
  return STATUSES[known === "denied" ? await permissions.request("appTracking") : known];
}

const TrackingContext = createContext<TrackingStatus>("not-determined");

/** Tells display ads whether the user lets them track across apps. Only iOS asks. */
export function TrackingProvider({ children }: { children: ReactNode }) {
  const [status, setStatus] = useState<TrackingStatus>("not-determined");
  useEffect(() => {
    if (isIOS()) {
      askForTracking().then(setStatus, (error: unknown) => ErrorTracker.captureException(error));
    }
  }, []);
  return <TrackingContext value={status}>{children}</TrackingContext>;
}

export const useTrackingPermissionStatus = (): TrackingStatus => useContext(TrackingContext);
