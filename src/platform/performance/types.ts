/** Measures one operation from its start to its stop, which sends the measurement. */
export interface PerformanceTrace {
  start(): Promise<void>;
  stop(): Promise<void>;
  putAttribute(name: string, value: string): void;
  getAttribute(name: string): string | undefined;
  putMetric(name: string, value: number): void;
  getMetric(name: string): number | undefined;
  incrementMetric(name: string, amount: number): void;
  removeMetric(name: string): void;
}

export interface PerformanceMonitor {
  createTrace(name: string): PerformanceTrace;
}
