import { AdExtraFieldsKeys } from "src/domain";

/** The two steps between a category and its results: a make, then a model. */
export const HierarchicalFieldActionTypes = { SET_PARENT: "SET_PARENT", SET_CHILD: "SET_CHILD" } as const;

export const NO_MAKE_AND_MODEL = Object.freeze({
  [AdExtraFieldsKeys.MAKE]: null,
  [AdExtraFieldsKeys.MODEL]: null,
});
