import isEqual from "fast-deep-equal";
import {
  loadResource,
  type PackageOffersRequest,
  ResourceFetchReason,
  resetResource,
  setResource,
} from "src/api";
import { Resource, select } from "src/core";
import { call, put, type SagaGenerator } from "typed-redux-saga";
import { fetchPackageOffers } from "../offers";

/** Offers of another request go at once, so that none of them can be chosen. Without a request there are none. */
export function* loadOffers(request: PackageOffersRequest | null): SagaGenerator<void> {
  const held = yield* select((state) => state.packageOffers.fetch.params);
  if (!isEqual(held, request)) {
    yield* put(resetResource(Resource.PACKAGE_OFFERS));
  }
  if (request) {
    yield* call(
      fetchPackageOffers,
      loadResource(Resource.PACKAGE_OFFERS, ResourceFetchReason.FOREGROUND_REFRESH, request),
    );
  } else {
    yield* put(setResource(Resource.PACKAGE_OFFERS, []));
  }
}
