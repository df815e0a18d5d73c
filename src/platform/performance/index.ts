import { report } from "../reports";
import type { PerformanceMonitor, PerformanceTrace } from "./types.ts";

export type * from "./types.ts";

function createTrace(name: string): PerformanceTrace {
  const attributes = new Map<string, string>();
  const metrics = new Map<string, number>();
  let startedAt: number | null = null;
  return {
    async start() {
      startedAt ??= performance.now();
    },
    async stop() {
      if (startedAt === null) {
        return;
      }
      const value = {
        duration: Math.round(performance.now() - startedAt),
        attributes: Object.fromEntries(attributes),
        metrics: Object.fromEntries(metrics),
      };
      startedAt = null;
      report({ service: "performance", action: "trace", name, value });
    },
    putAttribute: (attribute, value) => void attributes.set(attribute, value),
    getAttribute: (attribute) => attributes.get(attribute),
    putMetric: (metric, value) => void metrics.set(metric, value),
    getMetric: (metric) => metrics.get(metric),
    incrementMetric: (metric, amount) => void metrics.set(metric, (metrics.get(metric) ?? 0) + amount),
    removeMetric: (metric) => void metrics.delete(metric),
  };
}

export const performanceMonitor: PerformanceMonitor = { createTrace };
