/** The oldest versions that the app runs in; the README names them, too. */
export const oldestBrowsers = {
  chrome: "111",
  edge: "111",
  firefox: "115",
  safari: "16.4",
  safari_ios: "16.4",
} as const;

/** The same for the build, which writes newer syntax and styles in older words. */
export const buildTargets = Object.entries(oldestBrowsers).map(
  ([name, version]) => `${name === "safari_ios" ? "ios" : name}${version}`,
);
