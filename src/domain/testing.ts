/*
 * Builds complete categories and category fields for tests from an ID and a name, so that a test
 * states only what matters to it. The known values are spread last and override the defaults.
 */
import type { Category, CategoryFieldDocument } from "./types";

/** The category's two identifiers differ, so that a test notices when the code mixes them up. */
export const createCategory = (id: number, slug: string, known: Partial<Category> = {}): Category => ({
  id,
  externalID: `${id}0`,
  name: slug,
  displayName: slug,
  slug,
  level: 0,
  parentID: null,
  displayPriority: id,
  children: [],
  roles: [],
  locationDepthLimits: null,
  configurations: {},
  ...known,
});

/**
 * By default an optional, active single choice without limits or choices; the ID also sets the
 * display priority, so fields rank by their IDs.
 */
export const createFieldDocument = (
  id: number,
  attribute: string,
  known: Partial<CategoryFieldDocument> = {},
): CategoryFieldDocument => ({
  id,
  attribute,
  name: attribute,
  categoryID: null,
  filterType: "single_choice",
  valueType: "enum",
  isMandatory: false,
  displayPriority: id,
  groupIndex: 0,
  minValue: null,
  maxValue: null,
  minLength: null,
  maxLength: null,
  state: "active",
  choices: {},
  ...known,
});
