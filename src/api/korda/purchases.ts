import {
  type AdProductCreditCost,
  type AdVirtualState,
  type ImageData,
  type Order,
  type PackageOffer,
  type PackageType,
  type Page,
  type Payment,
  type ProductPackageOrder,
  ProductPackageRole,
  ProductStatus,
  transformProductPackageOrdersToDTO,
  type WalletBalance,
} from "src/domain";
import * as records from "../records";
import type { PageRequest } from "./client";
import { path } from "./path";
import { UsersClient } from "./users";

const PAYMENTS_PAGE_SIZE = 20;

interface AppliedPurchase {
  adExternalID: string;
  productPurchaseID?: number | string | null;
}

export interface PackageOffersRequest {
  categoryExternalID?: string | null;
  locationExternalID?: string | null;
  roles?: readonly ProductPackageRole[];
  types?: readonly PackageType[];
  /** Offers for this ad alone, whatever the rest says. */
  adExternalID?: string | null;
}

interface AdProductConsumption {
  productPurchaseId: number;
  appliedAt: number;
  expiresAt: number;
}

/** An ad that used a bought package. */
export interface PackageConsumptionAd {
  externalID: string;
  title: string;
  coverPhoto?: ImageData | null;
  virtualState: AdVirtualState;
  createdAt: number;
  allProductConsumptions?: AdProductConsumption[];
}

/** Packages, orders, payments and the wallet. */
export abstract class PurchasesClient extends UsersClient {
  async packageOffers(request: PackageOffersRequest): Promise<PackageOffer[]> {
    if (request.adExternalID) {
      return this.getList(
        path`/api/listing/${request.adExternalID}/packageOffers`,
        { roles: ProductPackageRole.SINGLE },
        this.getRequestOptions(),
        records.packageOffer,
      );
    }
    const { categoryExternalID, locationExternalID, roles, types } = request;
    return this.getList(
      path`/api/catalog/packages/category/${categoryExternalID ?? ""}/location/${locationExternalID ?? ""}`,
      { roles: roles?.join(","), types: types?.join(","), show_all_bundles: true },
      this.getRequestOptions(),
      records.packageOffer,
    );
  }

  async orders(query: {
    userExternalID: string;
    status?: ProductStatus;
    bundleProductPurchases?: boolean;
    adExternalID?: string | null;
  }): Promise<Order[]> {
    const {
      userExternalID,
      status = ProductStatus.ACTIVE,
      bundleProductPurchases = true,
      adExternalID,
    } = query;
    return this.getList(
      path`/api/user/${userExternalID}/productPurchases`,
      { status, bundleProductPurchases, adExternalID },
      this.getRequestOptions(),
      records.order,
    );
  }

  async adPackageConsumption(query: {
    userExternalID: string;
    productPurchaseID: number | string;
  }): Promise<{ results: PackageConsumptionAd[] }> {
    return this.getJSON(
      path`/api/user/${query.userExternalID}/productPurchases/${query.productPurchaseID}/ads/`,
      undefined,
      this.getRequestOptions(),
    );
  }

  async addOrder(order: {
    productPackageOrders: readonly ProductPackageOrder[];
    orderExternalID?: string | null;
  }): Promise<{ orderExternalID?: string }> {
    return this.postJSON(
      "/api/payment/order",
      {
        product_package_offers: transformProductPackageOrdersToDTO(order.productPackageOrders),
        platform: "mobile",
        order_external_id: order.orderExternalID,
      },
      this.getRequestOptions(),
    );
  }

  async consumePackage({ adExternalID, productPurchaseID }: AppliedPurchase): Promise<null> {
    return this.postJSON(
      path`/api/listing/${adExternalID}/product/`,
      { productPurchaseID },
      this.getRequestOptions(),
    );
  }

  async activateAd({ adExternalID, productPurchaseID }: AppliedPurchase): Promise<null> {
    return this.postJSON(
      path`/api/listing/${adExternalID}/activate/`,
      { productPurchaseID },
      this.getRequestOptions(),
    );
  }

  async acceptAdTerms(acceptance: { adExternalID: string; terms: readonly string[] }): Promise<null> {
    return this.putJSON(
      path`/api/listing/${acceptance.adExternalID}/acceptTerms`,
      { terms: acceptance.terms },
      this.getRequestOptions(),
    );
  }

  async adProductCreditCosts({ adExternalID }: { adExternalID: string }): Promise<AdProductCreditCost[]> {
    return this.getList(
      path`/api/listing/${adExternalID}/adProductCreditCosts/`,
      undefined,
      this.getRequestOptions(),
      records.adProductCreditCost,
    );
  }

  async consumeAdProductCredit(consumption: {
    adExternalID: string;
    adProductCreditCostExternalIDs: readonly string[];
  }): Promise<null> {
    return this.postJSON(
      path`/api/listing/${consumption.adExternalID}/adProductCreditCosts/apply/`,
      { adProductCreditCostExternalIDs: consumption.adProductCreditCostExternalIDs },
      this.getRequestOptions(),
    );
  }

  async payments(
    request: PageRequest & { userExternalID: string; ascending: boolean },
  ): Promise<Page<Payment>> {
    return this.getPage(
      request,
      path`/api/user/${request.userExternalID}/payments`,
      {
        page_size: PAYMENTS_PAGE_SIZE,
        // The service's own order is newest first, which the list calls ascending.
        sorting: request.ascending ? undefined : "asc-date",
      },
      undefined,
      records.payment,
    );
  }

  async walletBalance({ userExternalID }: { userExternalID: string }): Promise<WalletBalance> {
    return this.getJSON(path`/api/user/${userExternalID}/wallet`, undefined, this.getRequestOptions());
  }
}
