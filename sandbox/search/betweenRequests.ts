/** Goes on with the work, one step between two requests, as long as a step leaves something to do. */
export function workBetweenRequests(step: () => boolean): void {
  setImmediate(() => {
    if (step()) {
      workBetweenRequests(step);
    }
  }).unref();
}
