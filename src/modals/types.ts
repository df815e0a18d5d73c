import type { Country } from "src/generic/countries";
import type { ModalRoute, ModalRoutes } from "src/navigation/constants";

interface ModalRecord {
  /** Whether it has been shown since the app was started. */
  wasOpened?: boolean;
  isVisible?: boolean;
}

export type ModalsState = Readonly<Partial<Record<ModalRoute, ModalRecord>>>;

declare module "src/core/state/types" {
  interface RootState {
    modals: ModalsState;
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [ModalRoutes.COUNTRY_PICKER]: { onSelect: (country: Country) => void };
    [ModalRoutes.SYSTEM_SETTINGS_MODAL]: { title?: string; description: string };
    [ModalRoutes.LOADING_MODAL]: { text?: string };
  }
}
