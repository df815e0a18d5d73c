/** The number on the app's icon; 0 removes it. */
export interface AppBadge {
  get(): Promise<number>;
  set(count: number): Promise<void>;
}
