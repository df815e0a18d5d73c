/*
 * Converts between the backend's shapes for packages and credits and the ones the app uses. Orders
 * go out with the backend's field names, while exchange rates, consumption rows and balances come
 * in. Rows with texts in two languages are localized first, and their fields are picked and
 * renamed afterwards.
 */
import { BRANDING } from "src/core";
import { currentLocalization, localize } from "../localization";
import type {
  CreditConsumptionLogDocument,
  CreditConsumptionLogPage,
  CreditInfo,
  CreditInfoDocument,
  ExchangeRate,
  ExchangeRateDocument,
  ProductConsumption,
  ProductConsumptionDocument,
  ProductPackageOrder,
  ProductPackageOrderDTO,
} from "../types";

/**
 * Spreading a falsy value adds no key, so a quantity of 0 or a missing ad is left out of the
 * request instead of being sent as 0 or undefined.
 */
export const transformProductPackageOrderToDTO = (order: ProductPackageOrder): ProductPackageOrderDTO => ({
  external_id: order.packageOfferID,
  ...(order.quantity && { quantity: order.quantity }),
  ...(order.adID && { ad_id: order.adID }),
});

export const transformProductPackageOrdersToDTO = (
  orders: readonly ProductPackageOrder[],
): ProductPackageOrderDTO[] => orders.map(transformProductPackageOrderToDTO);

/** Every fetch starts again with the edition's own currency. */
export const transformExchangeRate = (exchangeRate: ExchangeRateDocument): ExchangeRate => ({
  ...exchangeRate,
  selectedCurrency: BRANDING.currency,
});

/** Credits spent on each kind of product. */
export function productConsumptionTransformer(
  rows: readonly ProductConsumptionDocument[],
): ProductConsumption[] {
  // Read once for the whole list, so that its rows share one language setting.
  const options = currentLocalization();
  return rows.map((row) => ({
    name: localize(row, options).name,
    credits: row.consumption,
    usages: row.adsCount,
    products: row.products,
  }));
}

export function creditConsumptionLogTransformer(
  page: CreditConsumptionLogDocument,
): CreditConsumptionLogPage {
  const options = currentLocalization();
  // The spread keeps the paging fields, such as count and next; results must follow it to replace
  // the raw rows.
  return {
    ...page,
    results: page.results.map((row) => {
      // The whole row is localized, so the ad's title and the agent's name are translated along
      // with the row's own name.
      const { name, consumption, products, createdAt, ad, agent } = localize(row, options);
      return {
        productLabel: name,
        credits: consumption,
        products,
        usedAt: createdAt,
        ad: { externalID: ad.externalID, photos: ad.photos, price: ad.price, title: ad.title },
        ...(agent && { agent: { name: agent.name } }),
      };
    }),
  };
}

export function transformCreditInfo(info: CreditInfoDocument): CreditInfo {
  // The presence of the key tells the two forms apart, not its value: a total of null still takes
  // this branch and becomes 0.
  if ("total" in info) {
    return { expiresAt: info.expiresAt, total: info.total ?? 0, used: info.consumed ?? 0 };
  }
  // The longer form also reports what agents used and were assigned. Those two are absent from the
  // short form's result, rather than 0.
  return {
    expiresAt: info.expiresAt,
    total: info.totalCredits ?? 0,
    used: info.ownerConsumptions ?? 0,
    usedByAgents: info.agentsConsumptions ?? 0,
    assigned: info.assignedToAgents ?? 0,
  };
}
