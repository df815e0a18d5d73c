/** Hands on what nobody caught. */
export function watchUncaughtErrors(report: (error: unknown) => void): void {
  if (typeof window === "undefined") {
    return;
  }
  window.addEventListener("error", ({ error, message }) => report(error ?? message));
  window.addEventListener("unhandledrejection", ({ reason }) => report(reason));
}
