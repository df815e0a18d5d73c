import { ACL, type AdClosingReason, fs } from "src/core";
import {
  type AdModerationDetailsDocument,
  type DraftAdDTO,
  type FullAdDocument,
  MyAdsConstants,
  type Page,
  type UpsertAdReply,
} from "src/domain";
import { expectShape, isIdentified, isRecord } from "../http";
import { CatalogueClient } from "./catalogue";
import type { PageRequest } from "./client";
import { path } from "./path";

export interface ContactInfo {
  mobile?: string | null;
  phone?: string | null;
  whatsapp?: string | null;
}

/** Counts of what people did with an ad, by its external identifier. */
export type AdMetrics = Record<
  string,
  Partial<Record<"searchCount" | "viewCount" | "phoneViewCount" | "chatLeadsCount" | "favoriteCount", number>>
>;

export interface MyAdsPage extends Page<FullAdDocument> {
  countByState?: Record<string, number>;
}

export interface MyAdsRequest extends PageRequest {
  userExternalID: string;
  states?: readonly string[] | null;
  categoryExternalID?: string | null;
  query?: string | null;
}

interface CloseAdRequest {
  ad: { externalID: string };
  reason: AdClosingReason;
  buyerUserExternalID?: string | null;
  soldType?: string | null;
  soldInfo?: unknown;
}

export abstract class ListingsClient extends CatalogueClient {
  async ad({ externalID }: { externalID: string }): Promise<FullAdDocument> {
    return expectShape(
      this.getJSON<FullAdDocument>("/api/listing/", { external_id: externalID }, this.getAdRequestOptions()),
      isIdentified,
    );
  }

  async adContactInfo({ externalID }: { externalID: string }): Promise<ContactInfo> {
    return this.getJSON(path`/api/listing/${externalID}/contactInfo/`, undefined, this.getRequestOptions());
  }

  async adMetrics({ adExternalIDs }: { adExternalIDs: readonly string[] }): Promise<AdMetrics> {
    return this.getJSON(
      "/api/listing/reports/metrics",
      { externalIDs: adExternalIDs.join(",") },
      { headers: { ...this.getRequestOptions().headers, ...this.getBasicAuthorization() } },
    );
  }

  async myAds(request: MyAdsRequest): Promise<MyAdsPage> {
    return this.getPage(
      request,
      path`/api/user/${request.userExternalID}/ads/`,
      {
        category_external_id: request.categoryExternalID,
        page_size: MyAdsConstants.PAGE_SIZE,
        query: request.query,
        states: request.states,
      },
      this.getAdRequestOptions(),
    );
  }

  async closeAd({ ad, reason, buyerUserExternalID, soldType, soldInfo }: CloseAdRequest): Promise<null> {
    return this.postJSON(
      path`/api/listing/${ad.externalID}/close/`,
      { reason, buyerUserExternalID, soldType, soldInfo },
      this.getRequestOptions(),
    );
  }

  async submitAd(payload: DraftAdDTO): Promise<UpsertAdReply> {
    return expectShape(
      this.postJSON<UpsertAdReply>("/api/listing/upsert", payload, this.getRequestOptions()),
      (reply) => isRecord(reply) && Boolean(reply.external_id),
    );
  }

  async reportAd(report: { reportAdTemplate: unknown; adID: number }): Promise<null> {
    return this.postJSON(path`/api/listing/id/${report.adID}/complaints/`, report.reportAdTemplate);
  }

  async adModerationDetails(query: {
    adExternalID: string;
    userExternalID: string;
  }): Promise<AdModerationDetailsDocument> {
    return this.getJSON(
      path`/api/user/${query.userExternalID}/ads/${query.adExternalID}/stateDetails/`,
      undefined,
      this.getRequestOptions(),
    );
  }

  /** An address to which one photo may be uploaded. */
  async fetchPresignedUrl(
    fileName: string,
    folder: string,
    acl: string = ACL.PUBLIC_READ,
  ): Promise<{ url?: string }> {
    return this.getJSON(
      path`api/getUploadSignedURL/${folder}`,
      { imageName: fs.dropExtension(fileName), acl },
      { headers: this.getBasicAuthorization() },
    );
  }
}
