import type { SearchParams } from "src/domain";
import type { MainRoutes } from "src/navigation/constants";
import type { SearchSettings } from "src/search/engine";

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.CUSTOM_SEARCHED_ADS]: {
      searchParams: SearchParams;
      options?: SearchSettings;
      title?: string;
    };
  }
}
