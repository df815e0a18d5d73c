/** What has just been asked for is drawn by then. */
export const nextLayout = () =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
