import type { ResourceActionStatus, ResourceFetchReason } from "./constants";

export interface ResourceFetchState {
  readonly error: unknown;
  readonly status: ResourceActionStatus;
  readonly reason: ResourceFetchReason;
  readonly params: unknown;
}

export interface ResourceCreationState {
  readonly error: unknown;
  readonly status: ResourceActionStatus;
}

/** One slice of the store, mounted under its resource key. */
export interface ResourceState<Data = unknown> {
  readonly data: Data | null;
  readonly fetch: ResourceFetchState;
  readonly creation: ResourceCreationState;
}

/** Which fetches a screen asks about; no reasons means any reason. */
export interface FetchStateFilters {
  readonly statuses: readonly ResourceActionStatus[];
  readonly reasons?: readonly ResourceFetchReason[];
}

export type FetchResourceAction<Params = unknown> = {
  readonly type: string;
  readonly reason?: ResourceFetchReason;
  readonly params?: Params;
};

export type CreateResourceAction<Data = unknown> = {
  readonly type: string;
  readonly data: Data;
};
