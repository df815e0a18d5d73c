import type {
  CategoryDocument,
  CategoryFieldDocument,
  ExchangeRateDocument,
  Location,
  PopularSearchesDocument,
  WidgetBannerDocument,
} from "src/domain";
import { expectShape, isIdentified, isListOfRecords, isRecord } from "../http";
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
    return expectShape(this.getJSON("/api/categories", undefined, this.getRequestOptions()), isListOfRecords);
  }

  async categoryFields(): Promise<CategoryFieldDocument[]> {
    return expectShape(
      this.getJSON(
        "/api/categoryFields",
        { flat: true, groupChoicesBySection: true },
        this.getRequestOptions(),
      ),
      isListOfRecords,
    );
  }

  async widgetBanner(): Promise<WidgetBannerDocument[]> {
    return expectShape(
      this.getJSON("/api/banners?platform=app", undefined, this.getRequestOptions()),
      isListOfRecords,
    );
  }

  async remoteConfig(): Promise<RemoteConfigDocument> {
    return expectShape(this.getJSON("api/remoteConfig", undefined, this.getRequestOptions()), isRecord);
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
