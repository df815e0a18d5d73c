import type {
  CategoryDocument,
  CategoryFieldDocument,
  ExchangeRateDocument,
  Location,
  PopularSearchesDocument,
  WidgetBannerDocument,
} from "src/domain";
import { takeOrRun } from "src/platform/ahead";
import type { GenericSchema } from "valibot";
import { expectShape, isIdentified, isRecord, type QueryParameters } from "../http";
import * as records from "../records";
import type { RemoteConfigDocument } from "../remoteConfig/types";
import { KordaClient } from "./client";
import { path } from "./path";

/** Numbers this small would be written with an exponent. */
const toDecimal = (degrees: number) =>
  degrees !== 0 && Math.abs(degrees) < 1e-6 ? degrees.toFixed(7) : degrees;

const HEALTH_CHECK_TIMEOUT = 5000;

/** Categories, banners, configuration: what the app asks for whoever uses it. */
export abstract class CatalogueClient extends KordaClient {
  async categories(): Promise<CategoryDocument[]> {
    return this.getCatalogue("/api/categories", undefined, records.category);
  }

  async categoryFields(): Promise<CategoryFieldDocument[]> {
    return this.getCatalogue(
      "/api/categoryFields",
      { flat: true, groupChoicesBySection: true },
      records.categoryField,
    );
  }

  /** An empty one would take the place of the copy on the device, and leave nothing to search in. */
  private getCatalogue<Entry>(
    address: string,
    query: QueryParameters | undefined,
    entry: GenericSchema,
  ): Promise<Entry[]> {
    return expectShape(
      this.getList<Entry>(address, query, this.getRequestOptions(), entry),
      (entries) => Array.isArray(entries) && entries.length > 0,
    );
  }

  async widgetBanner(): Promise<WidgetBannerDocument[]> {
    return this.getList("/api/banners?platform=app", undefined, this.getRequestOptions(), records.banner);
  }

  async remoteConfig(): Promise<RemoteConfigDocument> {
    // A start asks for them before its own code has loaded.
    return takeOrRun("flags", () =>
      expectShape(this.getJSON("api/remoteConfig", undefined, this.getRequestOptions()), isRecord),
    );
  }

  async exchangeRate(): Promise<ExchangeRateDocument> {
    return expectShape(
      this.getJSON("/api/catalog/packages/exchangeRate", undefined, this.getRequestOptions()),
      (answer) => isRecord(answer) && isRecord(answer.rates),
    );
  }

  async healthCheck(): Promise<boolean> {
    const { status } = await this.request(this.buildURL("/api/version/"), {
      method: "GET",
      headers: { Accept: "application/json", ...this.getRequestOptions().headers },
      timeout: HEALTH_CHECK_TIMEOUT,
    });
    return status === 200;
  }

  /** Nothing when no location lies near. */
  async closestLocationNode({ lng, lat }: { lng: number; lat: number }): Promise<Location | null> {
    const found = this.getJSON<Location | null | undefined>(
      path`/api/location/coordinates/${toDecimal(lng)}/${toDecimal(lat)}`,
      undefined,
      this.getRequestOptions(),
    );
    return (await expectShape(found, (answer) => !answer || isIdentified(answer))) ?? null;
  }

  async popularSearches(query: {
    locationID: string | number;
    categoryID: string | number;
  }): Promise<PopularSearchesDocument[]> {
    return this.getList(
      path`/api/popularSearchesList/${query.locationID}/${query.categoryID}`,
      undefined,
      this.getRequestOptions(),
    );
  }
}
