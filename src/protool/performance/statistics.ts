import type { AdMetrics } from "src/ad/types";
import { ResourceActionStatus } from "src/api";
import { formatTimestamp, type RootState } from "src/core";
import type { AdPerformance } from "src/domain";
import { formatCount, listFigures } from "./figures";

export interface ChartPoint {
  value: number;
  label: string;
}

/** The stored report, when it is the one that was asked for this ad from this time on. */
export function selectReport(
  { protoolAdPerformance: { data, fetch } }: RootState,
  adExternalID: string,
  startTimestamp: number,
): AdPerformance | null {
  const isIts = fetch.params?.adExternalID === adExternalID && fetch.params.startTimestamp === startTimestamp;
  return isIts && fetch.status === ResourceActionStatus.SUCCESS ? data : null;
}

/** Totals come from the list's figures where there are any; the course over time only from the report. */
export const computeStatistics = (metrics: AdMetrics | undefined, report: AdPerformance | null) =>
  listFigures(metrics).map(({ count, ...figure }) => {
    const reported = report?.metrics?.[figure.key];
    const series = (reported?.series ?? []).map(
      ({ value, timestamp }): ChartPoint => ({ value, label: formatTimestamp(timestamp * 1000, "dd") }),
    );
    return { ...figure, value: formatCount(count || reported?.total || 0), series };
  });

/** The line through the values, the largest at the top edge. A single value is a level line. */
export function computeLine(
  values: readonly number[],
  width: number,
  height: number,
  strokeWidth: number,
): string {
  const top = Math.max(...values) || 1;
  const drawn = values.length === 1 ? [...values, ...values] : values;
  return drawn
    .map((value, index) => {
      const y = (1 - value / top) * (height - strokeWidth) + strokeWidth / 2;
      return `${index === 0 ? "M" : "L"}${(index * width) / (drawn.length - 1)} ${y}`;
    })
    .join(" ");
}
