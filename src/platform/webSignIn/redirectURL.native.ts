import { system } from "../system";

/** Where a sign-in provider's page ends. Links with the app's own identifier as their scheme open the app. */
export const redirectURL = () => `${system.bundleId}:/loginCallback`;
