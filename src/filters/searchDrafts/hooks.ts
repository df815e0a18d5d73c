import { type DraftSearchFiltersType, useSelector } from "src/core";
import {
  type DraftSearchValues,
  selectDraftFilterExtraFieldValue,
  selectDraftFilterValue,
} from "./selectors";

export const useDraftSearchFilterValue = <Attribute extends keyof DraftSearchValues>(
  attribute: Attribute,
  draftFilterName: DraftSearchFiltersType,
) => useSelector((state) => selectDraftFilterValue(state, { attribute, draftFilterName }));

export const useDraftFiltersExtraFieldValue = (attribute: string, draftFilterName: DraftSearchFiltersType) =>
  useSelector((state) => selectDraftFilterExtraFieldValue(state, { attribute, draftFilterName }));
