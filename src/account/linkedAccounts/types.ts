import type { SocialIdentityProvider } from "src/domain";
import type { MainRoutes, ModalRoutes } from "src/navigation/constants";

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.LINK_SOCIAL_ACCOUNT]: { provider: SocialIdentityProvider };
    [ModalRoutes.UNLINK_ACCOUNT_WIPE_DATA]: { provider: SocialIdentityProvider; caption?: string };
  }
}
