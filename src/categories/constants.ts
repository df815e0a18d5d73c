import { _ } from "src/core";
import { AdExtraFieldsKeys, type CategoryField } from "src/domain";

export const POPULAR_CATEGORIES_COUNT = 4;

/** What can be filtered in a category without fields. */
export const DEFAULT_PRICE_FIELD: readonly CategoryField[] = Object.freeze([
  {
    id: 3,
    attribute: AdExtraFieldsKeys.PRICE,
    get name() {
      return _("Price");
    },
    categoryID: null,
    choices: [],
    choiceGroups: [],
    filterType: "range",
    valueType: "float",
    roles: ["formattable", "filterable"],
    displayPriority: 10,
    groupIndex: 0,
    isMandatory: true,
    minLength: null,
    maxLength: 9,
    minValue: 0,
    maxValue: 1_000_000_000,
    state: "active",
  },
]);
