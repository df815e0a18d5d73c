import type { Resource } from "src/core";
import type { ResourceActionStatus, ResourceFetchReason } from "./constants";

/**
 * What each resource holds. A feature adds its entries in its own `types.ts`:
 *
 *     declare module "src/api/resource/types" {
 *       interface Resources { [Resource.AD]: { data: FullAd; params: { externalID: string } } }
 *     }
 *
 * `params` is what a fetch is asked with, `creation` what a creation is given, `state` what the slice holds besides.
 */
// biome-ignore lint/suspicious/noEmptyInterface: The features fill it.
export interface Resources {}

type Member<Key, Name extends string, Otherwise> = Key extends keyof Resources
  ? Name extends keyof Resources[Key]
    ? Resources[Key][Name]
    : Otherwise
  : unknown;

export type ResourceData<Key extends Resource> = Member<Key, "data", never>;
export type ResourceParams<Key extends Resource> = Member<Key, "params", undefined>;
export type ResourceCreation<Key extends Resource> = Member<Key, "creation", never>;

type ResourceSlices = {
  [Key in keyof Resources]: ResourceState<ResourceData<Key>, ResourceParams<Key>> &
    Member<Key, "state", unknown>;
};

declare module "src/core/state/types" {
  interface RootState extends ResourceSlices {}
}

export interface ResourceFetchState<Params = unknown> {
  readonly error: unknown;
  readonly status: ResourceActionStatus;
  readonly reason: ResourceFetchReason;
  readonly params: Params | null;
  /** When the last fetch began. */
  readonly askedAt?: number;
  readonly failedAt?: number;
  /** What was asked for each page of the data; absent for data that no fetch brought. */
  readonly pages?: readonly (Params | null)[];
}

interface ResourceCreationState {
  readonly error: unknown;
  readonly status: ResourceActionStatus;
}

/** One slice of the store, mounted under its resource key. */
export interface ResourceState<Data = unknown, Params = unknown> {
  readonly data: Data | null;
  readonly fetch: ResourceFetchState<Params>;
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
