import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: featuredBusinessReducer, actions: FeaturedBusinessActions } = createResourceReducer(
  Resource.FEATURED_BUSINESS,
);
