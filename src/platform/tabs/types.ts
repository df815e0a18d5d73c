/** Does work that only one of the browser's tabs with the app may do at a time. */
export type WithTabLock = <Result>(name: string, work: () => Promise<Result>) => Promise<Result>;
