import { type PerformanceTrace, performanceMonitor } from "src/platform/performance";

export const PerfTraces = {
  INITIAL_LOAD_CHAT_MESSAGES: "initial_load_chat_messages",
  LOAD_MORE_MESSAGES: "load_more_chat_messages",
  SEND_CHAT_MESSAGE: "send_chat_message",
  LOAD_APP: "load_app",
} as const;
export type PerfTraces = (typeof PerfTraces)[keyof typeof PerfTraces];

export const PerfTraceMetrics = { LOADED_MESSAGES_COUNT: "loaded_messages_count" } as const;
export type PerfTraceMetrics = (typeof PerfTraceMetrics)[keyof typeof PerfTraceMetrics];

export const PerfTraceAttributes = {
  ERROR: "error",
  CONVERSATION_TIMEOUT: "conversation_timeout",
} as const;
export type PerfTraceAttributes = (typeof PerfTraceAttributes)[keyof typeof PerfTraceAttributes];

/** Measures each operation by its name, one run of it at a time. What is not running takes nothing and answers nothing. */
class PerfTracer {
  readonly activeTraces = new Map<PerfTraces, PerformanceTrace>();

  async start(name: PerfTraces): Promise<void> {
    if (!this.activeTraces.has(name)) {
      const trace = performanceMonitor.createTrace(name);
      this.activeTraces.set(name, trace);
      await trace.start();
    }
  }

  async stop(name: PerfTraces): Promise<void> {
    const trace = this.activeTraces.get(name);
    this.activeTraces.delete(name);
    await trace?.stop();
  }

  putAttribute(name: PerfTraces, attribute: PerfTraceAttributes, value: string): void {
    this.activeTraces.get(name)?.putAttribute(attribute, value);
  }

  getAttribute(name: PerfTraces, attribute: PerfTraceAttributes): string | undefined {
    return this.activeTraces.get(name)?.getAttribute(attribute);
  }

  putMetric(name: PerfTraces, metric: PerfTraceMetrics, value: number): void {
    this.activeTraces.get(name)?.putMetric(metric, value);
  }

  getMetric(name: PerfTraces, metric: PerfTraceMetrics): number | undefined {
    return this.activeTraces.get(name)?.getMetric(metric);
  }

  incrementMetric(name: PerfTraces, metric: PerfTraceMetrics, amount: number): void {
    this.activeTraces.get(name)?.incrementMetric(metric, amount);
  }

  removeMetric(name: PerfTraces, metric: PerfTraceMetrics): void {
    this.activeTraces.get(name)?.removeMetric(metric);
  }
}

export const perfTracer = new PerfTracer();
