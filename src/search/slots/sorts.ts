/*
 * Sort orders for slots: two random ones, told apart by key, and a fixed one.
 */
import { SearchRequestOrder, SearchRequestSortType, type SortOption, SortOptionKey } from "src/search/engine";

export const createRandomEliteSort = (): SortOption => ({
  type: SearchRequestSortType.RANDOM,
  key: "elite-ads-random",
});

export const createRandomFeaturedSort = (): SortOption => ({
  type: SearchRequestSortType.RANDOM,
  key: "featured-ads-random",
});

/**
 * Later attributes only break ties: equal scores go by newer timestamp, then by higher id.
 */
export const paidFirstSort: SortOption = {
  type: SearchRequestSortType.ATTRIBUTES,
  key: SortOptionKey.MOST_RELEVANT,
  attributes: ["productScore", "timestamp", "id"].map((name) => ({ name, order: SearchRequestOrder.DESC })),
};
