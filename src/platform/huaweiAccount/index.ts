import { DeviceError } from "../deviceError.ts";
import { askForConsent, type ProviderAddresses } from "../webSignIn";
import type { HuaweiAccountService } from "./types.ts";

export type * from "./types.ts";

const CANCELLED = "2012";

export const createHuaweiAccount = (
  addresses: Omit<ProviderAddresses, "tokenURL">,
): HuaweiAccountService => ({
  async signIn({ authScopeList }) {
    const consent = await askForConsent(addresses, authScopeList);
    if (!consent) {
      throw new DeviceError(CANCELLED);
    }
    return { authorizationCode: consent.code };
  },
});
