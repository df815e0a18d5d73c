/*
 * Helpers for showing and filtering category fields, all without state. Some read a field's roles,
 * filter type or choices; others build fields and choices that the app adds itself, such as the
 * distance filter, the "Any" choice and the headings of a picker. A choice with a null value
 * stands for no selection, and the display helper leaves such choices out.
 */
import { EMPTY_ARRAY, ensureArray, joinWithCommas, type Translator } from "src/core";
import {
  CategoryFieldFilterType,
  CategoryFieldRole,
  CategoryFieldValueType,
  ChoiceType,
  PRICE_TYPES_WITH_PRICE,
  PriceType,
} from "../constants";
import { hasRole } from "../roles";
import type { CategoryField, CategoryFieldChoice, CategoryFieldChoiceGroup } from "../types";

/**
 * Wider than a choice's own value, so that form values such as booleans or undefined can be passed
 * in; those without an equal choice simply find no label.
 */
type ChoiceValue = CategoryFieldChoice["value"] | boolean | undefined;
type WithRoles = Pick<CategoryField, "roles">;

/**
 * The null value keeps a heading from being reported as a chosen value; choiceType is what tells
 * it from a real choice.
 */
const createHeaderChoice = (label: string): CategoryFieldChoice => ({
  label,
  displayPriority: 0,
  value: null,
  choiceType: ChoiceType.CHOICE_HEADER,
});

export const CategoryFieldUtils = {
  /** The labels of the chosen values, or the fallback when none of the choices has one of them. */
  getDisplayValueFromChoices(
    choices: readonly CategoryFieldChoice[],
    value: ChoiceValue | readonly ChoiceValue[],
    fallback: string,
  ): string {
    // A single value and a list are handled alike from here on.
    const values: readonly ChoiceValue[] = ensureArray(value);
    // Going through the choices and not the values fixes the order of the labels and shows each
    // choice once, even if its value is given twice. Choices with a falsy value, such as null, 0
    // or an empty string, never count as chosen. The comparison is strict, so types must agree.
    const labels = choices
      .filter((choice) => choice.value && values.includes(choice.value))
      .map((choice) => choice.label);
    return labels.length > 0 ? joinWithCommas(labels) : fallback;
  },

  getFieldLabel: (field: Pick<CategoryField, "name" | "attribute" | "isMandatory">): string =>
    (field.name || field.attribute) + (field.isMandatory ? " *" : ""),

  isFieldFormattable: (field: WithRoles): boolean => hasRole(field, CategoryFieldRole.FORMATTABLE),

  // True for the plain single choice only; "single_choice_inline" is a type of its own and gives
  // false.
  isSingleChoiceField: (field: Pick<CategoryField, "filterType">): boolean =>
    field.filterType === CategoryFieldFilterType.SINGLE_CHOICE,

  /** A range that offers choices is filtered by them. */
  getFilterType: (field: Pick<CategoryField, "filterType" | "choices">): CategoryFieldFilterType =>
    field.filterType === CategoryFieldFilterType.RANGE && field.choices?.length > 0
      ? CategoryFieldFilterType.MULTIPLE_CHOICES
      : field.filterType,

  // Asks whether the field offers the negotiable type at all, not whether an ad has chosen it. A
  // missing field or missing choices give false.
  isNegotiablePriceType: (priceTypeField: Pick<CategoryField, "choices"> | null | undefined): boolean =>
    priceTypeField?.choices?.some((choice) => choice.value === PriceType.NEGOTIABLE) ?? false,

  isFieldDisabledForEdit: (field: WithRoles | null | undefined): boolean =>
    hasRole(field, CategoryFieldRole.NON_EDITABLE),

  // Builds a field that has no category, in the shape of the served ones, so that it can be shown
  // like them. Distances [5, 10] give choices with ids and priorities 0 and 1, labels from
  // "+{distance} km" and the numbers 5 and 10 as values. Null distances give a field without
  // choices.
  createLocationRadiusField: (
    i18n: Translator,
    distances: readonly number[] | null | undefined,
  ): CategoryField => ({
    choices: (distances ?? []).map((distance, position) => ({
      id: position,
      displayPriority: position,
      label: i18n._("+{distance} km", { distance }),
      value: distance,
    })),
    choiceGroups: [],
    filterType: CategoryFieldFilterType.SINGLE_CHOICE,
    attribute: "location_radius",
    roles: [],
    id: 1,
    name: i18n._("Distance range"),
    valueType: CategoryFieldValueType.STRING,
    isMandatory: false,
    categoryID: null,
    displayPriority: 0,
    minValue: null,
    maxValue: null,
    minLength: null,
    maxLength: null,
    state: "",
    groupIndex: 1,
  }),

  // True when at least one of the given types carries a price, so ["free", "arranged"] passes and
  // ["free"] does not; null gives false.
  isPriceTypeEligibleForDelivery: (priceTypes: readonly string[] | null | undefined): boolean =>
    PRICE_TYPES_WITH_PRICE.some((priceType) => priceTypes?.includes(priceType)),

  // Choosing this row clears the selection: its value is null, so getDisplayValueFromChoices shows
  // the fallback and not "Any".
  createDefaultChoice: (i18n: Translator): CategoryFieldChoice => ({
    label: i18n._("Any"),
    value: null,
    key: "any",
    displayPriority: 0,
  }),

  createHeaderChoice,

  /** One list of rows for a picker: each group's heading, then its choices. */
  transformChoiceGroupsToAutocomplete: (
    groups: readonly CategoryFieldChoiceGroup[] | null | undefined,
  ): readonly CategoryFieldChoice[] =>
    groups?.flatMap((group) => [
      createHeaderChoice(group.label),
      ...(group.choices ?? []).map((choice) => ({ ...choice, choiceType: ChoiceType.CHOICE })),
    ]) ?? EMPTY_ARRAY,
};
