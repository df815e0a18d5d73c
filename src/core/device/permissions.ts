import { useCallback, useState } from "react";
import { type PermissionStatus, permissions } from "src/platform/permissions";

interface LocationPermission {
  /** Looks at the permission without asking for it. */
  checkPermissions: () => Promise<void>;
  /** True until the first check has ended. */
  hasPermission: boolean;
}

export function useIsLocationEnabled(): LocationPermission {
  const [hasPermission, setHasPermission] = useState(true);
  const checkPermissions = useCallback(async () => {
    setHasPermission((await permissions.check("location")) === "granted");
  }, []);
  return { checkPermissions, hasPermission };
}

async function ensureMicrophone(): Promise<PermissionStatus> {
  const status = await permissions.check("microphone");
  return status === "granted" ? status : permissions.request("microphone");
}

/** Asks for the microphone when it isn't granted yet, and answers what came of it. */
export const useMicrophonePermissions = (): (() => Promise<PermissionStatus>) => ensureMicrophone;
