import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const { reducer: protoolAdPerformanceReducer, actions: ProtoolAdPerformanceActions } =
  createResourceReducer(Resource.PROTOOL_AD_PERFORMANCE);
