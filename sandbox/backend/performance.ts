import type { AdPerformance, LeadType } from "src/domain";
import { metricOf } from "../ingest/records.ts";
import type { Ad } from "../store/index.ts";
import { DAY } from "../time.ts";
import type { Desk } from "./desk.ts";
import { earlier } from "./popularity.ts";

const MOST_DAYS = 366;

const midnightOf = (time: number) => Math.floor(time / DAY) * DAY;

/** One point a day from the day of `start` to today: the ad's sample history, what the app has reported since, and its leads. */
export function performanceOf(desk: Desk, ad: Ad, start: number): AdPerformance {
  const now = desk.now();
  const first = Math.max(midnightOf(start), midnightOf(now) - MOST_DAYS * DAY);
  const days = Array.from({ length: (midnightOf(now) - first) / DAY + 1 }, (_, index) => first + index * DAY);
  const reported = desk.store.ingested
    .list()
    .filter(({ record }) => String(record.ad_external_id) === ad.externalID);

  const sampled = (figure: keyof ReturnType<typeof earlier>) => (day: number) =>
    earlier(ad, Math.min(day + DAY, now))[figure] - earlier(ad, day)[figure];
  const counted = (metric: string) => (day: number) =>
    reported.filter(
      ({ kind, at, record }) =>
        metricOf(kind, record) === metric && midnightOf(Date.parse(at) / 1000) === day,
    ).length;
  const leads = desk.store.leads.filter(({ adExternalID }) => adExternalID === ad.externalID);
  const asked = (channel: LeadType) => (day: number) =>
    leads.filter(({ type, sentAt }) => type === channel && midnightOf(sentAt) === day).length;
  const measure = (...sources: ((day: number) => number)[]) => {
    const series = days.map((timestamp) => ({
      timestamp,
      value: sources.reduce((sum, countOn) => sum + countOn(timestamp), 0),
    }));
    return { total: series.reduce((sum, { value }) => sum + value, 0), series };
  };
  const [phone, chat, sms, whatsapp] = [asked("phone"), asked("chat"), asked("sms"), asked("whatsapp")];

  return {
    metrics: {
      impressions: measure(sampled("searchCount"), counted("search")),
      views: measure(sampled("viewCount"), counted("view")),
      leads: measure(phone, chat, sms, whatsapp),
      leadsBreakdown: {
        phone: measure(phone).total,
        chat: measure(chat).total,
        sms: measure(sms).total,
        whatsapp: measure(whatsapp).total,
      },
    },
  };
}
