import { NexilClientConfig } from "../config";

/** Writes only while `rpcLoggingEnabled` is on. */
export class RpcLogger {
  constructor(private readonly prefixes: readonly string[]) {}

  log(...values: unknown[]): void {
    this.logWithPrefix(this.prefixes, ...values);
  }

  logWithPrefix(prefixes: readonly string[], ...values: unknown[]): void {
    if (NexilClientConfig.get().rpcLoggingEnabled) {
      console.debug(prefixes.map((prefix) => `[${prefix}]`).join(""), ...values);
    }
  }

  logError(error: unknown, ...values: unknown[]): void {
    this.logWithPrefix([...this.prefixes, "error"], error, ...values);
  }
}
