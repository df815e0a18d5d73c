/*
 * Builds the daily figures of one ad for a chart: impressions, views and leads. The days are laid
 * out first, then each source is a function that gives its number for one day, and measure adds
 * the sources up. All times are compared in seconds.
 */
import type { AdPerformance, LeadType } from "src/domain";
import { metricOf } from "../ingest/records.ts";
import type { Ad } from "../store/index.ts";
import { midnightOf } from "../time.ts";
import type { Desk } from "./desk.ts";
import { earlier } from "./popularity.ts";

const MOST_DAYS = 366;

type Day = [start: number, end: number];

/**
 * The end is left out, so an event at midnight counts for the new day alone.
 */
const countWithin =
  (times: readonly number[]) =>
  ([from, to]: Day) =>
    times.filter((time) => time >= from && time < to).length;

function daysSince(start: number, now: number): Day[] {
  const days: Day[] = [];
  // A start further back than MOST_DAYS is moved up, which limits the length of the series.
  let day = midnightOf(Math.max(start, midnightOf(now, -MOST_DAYS)));
  while (day <= now) {
    const next = midnightOf(day, 1);
    days.push([day, next]);
    day = next;
  }
  return days;
}

/** One point a day from the day of `start` to today: the ad's sample history, what the app has reported since, and its leads. */
export function performanceOf(desk: Desk, ad: Ad, start: number): AdPerformance {
  const now = desk.now();
  const days = daysSince(start, now);
  // Compared as text, because the app's records may hold the ID in another type.
  const reported = desk.store.ingested
    .list()
    .filter(({ record }) => String(record.ad_external_id) === ad.externalID);

  // The sample history is a running total, so a day is the difference between its two ends: 52
  // less 40 gives 12. Today is measured only up to now.
  const sampled =
    (figure: keyof ReturnType<typeof earlier>) =>
    ([from, to]: Day) =>
      earlier(ad, Math.min(to, now))[figure] - earlier(ad, from)[figure];
  const counted = (metric: string) => {
    const times = reported
      .filter(({ kind, record }) => metricOf(kind, record) === metric)
      .map(({ at }) => Date.parse(at) / 1000);
    return countWithin(times);
  };
  const leads = desk.store.leads.filter(({ adExternalID }) => adExternalID === ad.externalID);
  const asked = (channel: LeadType) =>
    countWithin(leads.filter(({ type }) => type === channel).map(({ sentAt }) => sentAt));
  // The total is summed from the series, so the two agree.
  const measure = (...sources: ((day: Day) => number)[]) => {
    const series = days.map((day) => ({
      timestamp: day[0],
      value: sources.reduce((sum, countOn) => sum + countOn(day), 0),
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
