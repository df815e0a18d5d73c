import type { MainRoutes } from "src/navigation/constants";

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CAPTCHA]: { onSuccessAction?: string };
  }
}
