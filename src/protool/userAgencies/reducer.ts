import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: userAgenciesReducer, actions: UserAgenciesActions } = createResourceReducer(
  Resource.USER_AGENCIES,
);
