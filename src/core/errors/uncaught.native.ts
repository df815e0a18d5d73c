type GlobalHandler = (error: unknown, isFatal?: boolean) => void;

interface ErrorUtils {
  getGlobalHandler(): GlobalHandler;
  setGlobalHandler(handler: GlobalHandler): void;
}

/** Hands on what nobody caught, then lets the runtime deal with it as before. */
export function watchUncaughtErrors(report: (error: unknown) => void): void {
  const { ErrorUtils: utils } = globalThis as { ErrorUtils?: ErrorUtils };
  const previous = utils?.getGlobalHandler();
  utils?.setGlobalHandler((error, isFatal) => {
    report(error);
    previous?.(error, isFatal);
  });
}
