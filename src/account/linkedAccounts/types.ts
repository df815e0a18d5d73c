import type { SocialIdentityProvider } from "src/domain";
import type { MainRoutes, ModalRoutes } from "src/navigation/constants";

export type LinkableProvider = (typeof SocialIdentityProvider)["FACEBOOK" | "GOOGLE"];

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.LINK_SOCIAL_ACCOUNT]: { provider: LinkableProvider };
    [ModalRoutes.UNLINK_ACCOUNT_WIPE_DATA]: { provider: LinkableProvider; caption?: string };
  }
}
