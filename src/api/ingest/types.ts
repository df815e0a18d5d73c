import type {
  AdProduct,
  FormattedExtraField,
  PlaudoAppType,
  PlaudoMetricAction,
  PlaudoMetricEntity,
  PlaudoMetricSource,
} from "src/domain";

interface UserFields {
  "app-flavor": "ios" | "huawei" | "android";
  client_session_id: string;
  client_user_external_id: string;
  client_device_id: string;
  user_name?: string;
  user_email_address?: string;
  user_phone_number?: string;
}

interface AdReferenceFields {
  ad_source: "imported";
  ad_source_id?: string;
  ad_type: "general";
  ad_product: AdProduct | null;
  ad_external_id?: string;
  attributions: readonly [];
}

interface AdFields extends AdReferenceFields {
  ad_image_url: string | null;
  ad_location_l3_external_id?: string;
  ad_location_external_id?: string;
  ad_agent_external_id?: string;
  ad_agent_name?: string;
  ad_agency_external_id?: string;
  ad_category_external_id?: string;
  ad_rental_period?: FormattedExtraField<string>;
  ad_area?: FormattedExtraField<string>;
  ad_price?: FormattedExtraField<string>;
  ad_bathroom_count?: FormattedExtraField<string>;
  ad_bedroom_count?: FormattedExtraField<string>;
  ad_title?: string;
  ad_extra_fields: { ad_mileage?: string };
  agent_id?: string;
  agent_name?: string;
}

/** An ad or one of its contacts was seen. */
export interface AdMetricRecord extends UserFields, AdFields {
  metric_entity: PlaudoMetricEntity;
  metric_source: PlaudoMetricSource;
  metric_action: PlaudoMetricAction;
  app_type: PlaudoAppType;
  unique_event_id: string;
}

/** A buyer wrote to a seller. */
export interface AdChatLeadRecord extends UserFields, AdReferenceFields {
  app_type: PlaudoAppType;
  metric_source: PlaudoMetricSource;
  message: string;
  unique_event_id: string;
}

export interface BannerMetricRecord {
  banner_identifier: string;
  metric_action: PlaudoMetricAction;
  app_type: PlaudoAppType;
}
