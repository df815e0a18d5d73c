import type { Invoice } from "src/account/billing/types";
import type { PackageConsumptionAd, PackageOffersRequest, ResourceActionStatus } from "src/api";
import type { LimitedWaitAction, PackageSelectionReason, Resource } from "src/core";
import type {
  Ad,
  ExchangeRate,
  Order,
  PackageOffer,
  Page,
  Payment,
  ProductPackageOrder,
  ProductStatus,
  WalletBalance,
} from "src/domain";
import type { MainRoutes } from "src/navigation/constants";

/** An offer in the cart. */
export type CartItem = PackageOffer & ProductPackageOrder;

export interface PackagesCartState {
  readonly cart: readonly CartItem[];
  /** The order made of this cart; it is sent again when the cart is paid again. */
  readonly orderExternalID: string | null;
  readonly orderCreationStatus: ResourceActionStatus;
}

/** Entries by group, in the order in which they are shown. */
export type Groups<Entry> = Readonly<Record<string, readonly Entry[]>>;

export interface AdParams {
  ad: Ad;
}

interface LimitedAdParams extends AdParams {
  backAction?: LimitedWaitAction;
}

declare module "src/core/state/types" {
  interface RootState {
    packagesCart: PackagesCartState;
  }
}

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.EXCHANGE_RATE]: { data: ExchangeRate };
    [Resource.PACKAGE_OFFERS]: { data: readonly PackageOffer[]; params: PackageOffersRequest };
    [Resource.ORDERS]: {
      data: readonly Order[];
      params: {
        userExternalID: string | undefined;
        status: ProductStatus;
        adExternalID?: string;
        bundleProductPurchases?: boolean;
      };
    };
    [Resource.AD_PACKAGE_CONSUMPTION]: {
      data: { results?: readonly PackageConsumptionAd[] };
      params: { userExternalID: string | undefined; productPurchaseID: string };
    };
    [Resource.PAYMENTS]: {
      data: Page<Payment>;
      params: { userExternalID: string; ascending?: boolean; nextPageURL?: string };
    };
    [Resource.WALLET_BALANCE]: { data: WalletBalance; params: { userExternalID: string | undefined } };
  }
}

declare module "src/navigation/types" {
  interface Routes {
    [MainRoutes.SELECT_PACKAGES]: { categoryExternalID?: string; locationExternalID?: string; ad?: Ad };
    [MainRoutes.PAYMENT_SELECTION]: { orderExternalID: string; ad?: Ad };
    [MainRoutes.PAYMENT_SUCCESS]: { message?: string };
    [MainRoutes.AD_BUY_PACKAGES]: AdParams;
    [MainRoutes.AD_APPLY_PACKAGES]: AdParams;
    [MainRoutes.BUY_LIMIT_PACKAGES]: LimitedAdParams;
    [MainRoutes.APPLY_LIMIT_PACKAGES]: LimitedAdParams;
    [MainRoutes.APPLY_PACKAGES_AFTER_BUY]: AdParams & {
      title: string;
      packageSelectionReason: PackageSelectionReason;
    };
    /** `reason` says what failed: posting the ad or upgrading it. */
    [MainRoutes.APPLY_PACKAGE_ERROR]: AdParams & { order?: Order; reason: PackageSelectionReason };
    [MainRoutes.AD_PACKAGES_DEEPLINKING_SCREEN]: {
      adExternalID: string;
      screen: typeof MainRoutes.AD_BUY_PACKAGES | typeof MainRoutes.BUY_LIMIT_PACKAGES;
    };
    [MainRoutes.AD_PACKAGE_CONSUMPTION_SCREEN]: { order: Order };
    [MainRoutes.INVOICE_DETAILS]: { invoice: Invoice };
    [MainRoutes.FREE_AD_UNDERTAKING]: AdParams;
    [MainRoutes.FREE_AD_UNDERTAKING_PAYMENT]: AdParams;
    [MainRoutes.FREE_AD_UNDERTAKING_DEEP_LINK]: { externalID: string };
  }
}
