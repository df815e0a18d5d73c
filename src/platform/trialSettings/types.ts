/** Values that whoever tries out the browser build lays over the edition's settings. A phone has none. */
export type TrialSettings = Readonly<Record<string, unknown>>;
