/*
 * Checks the texts, category and location of an ad, and provides the refusal used for a single bad
 * field. Each check returns the value it has found valid or throws, so callers need not test the
 * result.
 */
import type { Ad, Category, Location } from "../../store/index.ts";
import { type Body, textIn } from "../body.ts";
import type { Desk } from "../desk.ts";
import { Refusal } from "../refusal.ts";

const DEEPEST_LOCATION = 4;
const TITLE_LENGTH = { min: 5, max: 70 };
const DESCRIPTION_LENGTH = { min: 20, max: 4096 };

/** The app shows the first message only. */
export function refuse(field: string, message: string): never {
  throw new Refusal(422, { status: "error", messages: [{ field, message }] });
}

/**
 * Lengths are those of the text as sent, before phone numbers are masked, and both limits are
 * included: a title of 5 or 70 characters passes.
 */
export function checkTexts(body: Body): { title: string; description: string } {
  const title = textIn(body, "title");
  const description = textIn(body, "description");
  for (const [field, text, { min, max }] of [
    ["title", title, TITLE_LENGTH],
    ["description", description, DESCRIPTION_LENGTH],
  ] as const) {
    if (text.length < min || text.length > max) {
      refuse(field, `The ${field} must have ${min} to ${max} characters`);
    }
  }
  return { title, description };
}

export function checkCategory({ catalogue }: Desk, body: Body, edited: Ad | null): Category {
  const category = catalogue.categories.find(textIn(body, "category_id"));
  if (category === undefined || catalogue.categories.childrenOf(category.id).length > 0) {
    return refuse("category_id", "Ads belong to a category without sub-categories");
  }
  return edited && edited.categoryID !== category.id
    ? refuse("category_id", "The category of an ad cannot be changed")
    : category;
}

export function checkLocation(
  { catalogue }: Desk,
  body: Body,
  category: Category,
  edited: Ad | null,
): Location {
  const location = catalogue.locations.find(textIn(body, "location_id"));
  if (location === undefined) {
    return refuse("location_id", "There is no such location");
  }
  // An unchanged location passes before the other rules, so an ad can still be edited after its
  // location was closed or its category's limits were changed.
  if (location.id === edited?.locationID) {
    return location;
  }
  if (edited && category.roles.includes("non_editable_location")) {
    return refuse("location_id", "The location of this ad cannot be changed");
  }
  // Without limits of its own a category takes levels 1 to 4. A location closed to a parent
  // category is closed to its sub-categories too, hence the whole path.
  const { min = 1, max = DEEPEST_LOCATION } = category.locationDepthLimits ?? {};
  const isClosed = catalogue.categories
    .pathOf(category.id)
    .some(({ id }) => location.disabledCategoryIDs?.includes(id));
  return isClosed || location.level < min || location.level > max
    ? refuse("location_id", "This location cannot be used in this category")
    : location;
}
