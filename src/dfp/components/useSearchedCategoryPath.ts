import { selectCategoryHierarchy } from "src/categories";
import { EMPTY_ARRAY, useSelector } from "src/core";
import { selectCurrentCategoryID } from "src/search/engine";
import type { CategoryPath } from "../adUnits";

export const useSearchedCategoryPath = (): CategoryPath =>
  useSelector((state) => selectCategoryHierarchy(state, selectCurrentCategoryID(state)) ?? EMPTY_ARRAY);
