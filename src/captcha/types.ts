import type { MainRoutes } from "src/navigation/constants";

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CAPTCHA]: {
      onSuccessAction?: string;
      /** Another value asks the open screen for a new solution. */
      round?: number;
    };
  }
}
