/*
 * Builds the reducer and the actions of the feed.
 */
import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: feedReducer, actions: FeedActions } = createResourceReducer(Resource.FEED);
