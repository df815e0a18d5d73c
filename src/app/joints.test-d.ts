import {
  actionsOfResource,
  createKordaFetchResourceSaga,
  createResourceSelector,
  loadResource,
  ResourceFetchReason,
} from "src/api";
import { Resource, select, useSelector } from "src/core";
import type { Category } from "src/domain";
import {
  MainRoutes,
  navigate,
  type ProtectedNavigation,
  type RouteLoaderEntry,
  replaceLastScreen,
  useRouteParams,
} from "src/navigation";
import { call } from "typed-redux-saga";

/*
 * Wrong uses of the joints between features. Nothing here runs: the type check fails as soon as one of them compiles.
 */

export function* wrongRoutes(navigation: ProtectedNavigation) {
  // @ts-expect-error There is no such route.
  navigate("noSuchRoute");
  // @ts-expect-error The parameter has another name and type.
  navigate(MainRoutes.SELLER_PROFILE, { externalId: 5 });
  // @ts-expect-error The route needs its parameters.
  navigation.navigate(MainRoutes.SELLER_PROFILE);
  // @ts-expect-error A saga is held to the same.
  yield* call(navigate, MainRoutes.SELLER_PROFILE, { externalID: 5 });
  // @ts-expect-error So is a stack action.
  replaceLastScreen(MainRoutes.SELLER_PROFILE, { externalID: 5 });
}

// @ts-expect-error The loader expects what the route does not bring.
export const wrongLoader: RouteLoaderEntry = {
  route: MainRoutes.SELLER_PROFILE,
  loader: ({ adID }: { adID: number }) => adID,
};

export function useWrongly() {
  // @ts-expect-error The route says what its parameters are, not the caller.
  useRouteParams<{ anything: number }>();
  // @ts-expect-error The store has no such slice.
  useSelector((state: { noSuchSlice: number }) => state.noSuchSlice);
}

export function* wrongState() {
  // @ts-expect-error The store has no such slice.
  yield* select((state: { noSuchSlice: number }) => state.noSuchSlice);
}

export function wrongResources(categories: readonly Category[]) {
  // @ts-expect-error The key says what a resource holds, not the caller.
  createResourceSelector<number>(Resource.CATEGORIES);
  // @ts-expect-error These are the actions of another resource.
  createKordaFetchResourceSaga(Resource.CATEGORIES, actionsOfResource(Resource.CATEGORY_FIELDS));
  createKordaFetchResourceSaga(Resource.CATEGORY_FIELDS, actionsOfResource(Resource.CATEGORY_FIELDS), {
    // @ts-expect-error These are the records of another resource.
    transformer: () => categories,
  });
  // @ts-expect-error The fetch takes other parameters.
  loadResource(Resource.NOTIFICATIONS, ResourceFetchReason.USER_REFRESH, { userID: 5 });
}
