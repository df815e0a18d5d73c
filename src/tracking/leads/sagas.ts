import { API, type PlaudoAPI, selectAPI } from "src/api";
import { contained, select, watchEvery } from "src/core";
import { PlaudoMetricAction, PlaudoMetricEntity, PlaudoMetricSource } from "src/domain";
import { interactions } from "src/platform/interactions";
import { createQueue } from "src/platform/queue";
import { selectUserProfile } from "src/session/user/selectors";
import { all, call, type SagaGenerator } from "typed-redux-saga";
import type {
  trackAdImpressions,
  trackAdView,
  trackChatLead,
  trackHomeBannerLead,
  trackHomeBannerView,
} from "../actions";
import { LeadActions } from "../constants";
import { facebookTrackAdViewSaga, facebookTrackLeadSaga, facebookTrackSearchSaga } from "../socialEvents";
import { APP_TYPE, createAdMetric, createChatLead, getPlaudoUserData } from "./records";

type AdLeadAction = ReturnType<typeof trackAdView>;
type ChatLeadAction = ReturnType<typeof trackChatLead>;
type ImpressionsAction = ReturnType<typeof trackAdImpressions>;
type BannerAction = ReturnType<typeof trackHomeBannerView | typeof trackHomeBannerLead>;

const inOrder = createQueue();

/**
 * One request after the other: a service that hangs must not hold all connections, which screens need. A metric that cannot
 * be delivered is lost, which the service's counts allow for.
 */
function* ingest(send: (client: PlaudoAPI) => Promise<unknown>): SagaGenerator<void> {
  const client = yield* selectAPI(API.PLAUDO);
  yield* call(() => inOrder(() => send(client)).catch(() => undefined));
}

const createAdIngestion = (entity: PlaudoMetricEntity) =>
  function* ({ ad, eventUniqueID }: AdLeadAction): SagaGenerator<void> {
    const user = yield* getPlaudoUserData();
    const record = createAdMetric(user, ad, { entity, source: PlaudoMetricSource.DETAILS, eventUniqueID });
    yield* ingest((client) => client.ingestAdMetrics([record]));
  };

const ingestAdPhoneView = createAdIngestion(PlaudoMetricEntity.PHONE);
const ingestAdSMSView = createAdIngestion(PlaudoMetricEntity.SMS);
const ingestAdWhatsAppView = createAdIngestion(PlaudoMetricEntity.WHATSAPP);
const ingestAdView = createAdIngestion(PlaudoMetricEntity.AD);

function* ingestAdImpressions({ ads, eventUniqueID }: ImpressionsAction): SagaGenerator<void> {
  if (!ads?.length) {
    return;
  }
  yield* call(interactions.settled);
  const user = yield* getPlaudoUserData();
  const options = { entity: PlaudoMetricEntity.AD, source: PlaudoMetricSource.SEARCH, eventUniqueID };
  const records = ads.map((ad) => createAdMetric(user, ad, options));
  yield* ingest((client) => client.ingestAdMetrics(records));
}

function* ingestAdChatLead({ ad, ...details }: ChatLeadAction): SagaGenerator<void> {
  if (yield* select(selectUserProfile)) {
    const record = createChatLead(yield* getPlaudoUserData(), ad, details);
    yield* ingest((client) => client.ingestAdChatLeads([record]));
  }
}

const BANNER_ACTIONS: Readonly<Partial<Record<string, PlaudoMetricAction>>> = {
  [LeadActions.INGEST_HOME_BANNER_VIEW]: PlaudoMetricAction.VIEW,
  [LeadActions.INGEST_HOME_BANNER_LEAD]: PlaudoMetricAction.LEAD,
};

export function* ingestHomeBannerMetrics({ type, banner }: BannerAction): SagaGenerator<void> {
  const metricAction = BANNER_ACTIONS[type];
  if (metricAction) {
    yield* ingest((client) =>
      client.ingestHomeBannerMetrics({
        banner_identifier: banner.identifier,
        metric_action: metricAction,
        app_type: APP_TYPE,
      }),
    );
  }
}

/** Tells both services side by side; neither's failure touches the other. */
const createHandler = <Action>(...steps: ((action: Action) => SagaGenerator<void>)[]) =>
  function* (action: Action): SagaGenerator<void> {
    yield* all(steps.map((step) => call(contained(step), action)));
  };

export const adChatLeadSaga = createHandler<ChatLeadAction>(ingestAdChatLead, facebookTrackLeadSaga);
const adPhoneViewSaga = createHandler<AdLeadAction>(ingestAdPhoneView, facebookTrackLeadSaga);
const adSMSViewSaga = createHandler<AdLeadAction>(ingestAdSMSView, facebookTrackLeadSaga);
const adWhatsAppViewSaga = createHandler<AdLeadAction>(ingestAdWhatsAppView);
const adViewSaga = createHandler<AdLeadAction>(ingestAdView, facebookTrackAdViewSaga);
const adImpressionsSaga = createHandler<ImpressionsAction>(ingestAdImpressions, facebookTrackSearchSaga);

export function* leadTrackingSagas(): SagaGenerator<void> {
  yield* watchEvery(LeadActions.INGEST_AD_PHONE_VIEW, adPhoneViewSaga);
  yield* watchEvery(LeadActions.INGEST_AD_SMS_VIEW, adSMSViewSaga);
  yield* watchEvery(LeadActions.INGEST_AD_WHATSAPP_VIEW, adWhatsAppViewSaga);
  yield* watchEvery(LeadActions.INGEST_AD_CHAT_LEAD, adChatLeadSaga);
  yield* watchEvery(LeadActions.INGEST_AD_VIEW, adViewSaga);
  yield* watchEvery(LeadActions.INGEST_AD_IMPRESSIONS, adImpressionsSaga);
  yield* watchEvery(
    [LeadActions.INGEST_HOME_BANNER_VIEW, LeadActions.INGEST_HOME_BANNER_LEAD],
    ingestHomeBannerMetrics,
  );
}
