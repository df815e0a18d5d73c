import type { Category, CategoryField, Location } from "../../store/index.ts";
import { type Body, textIn } from "../body.ts";
import type { Desk } from "../desk.ts";
import { Refusal } from "../refusal.ts";

const DEEPEST_LOCATION = 4;
const TITLE_LENGTH = { min: 5, max: 70 };
const DESCRIPTION_LENGTH = { min: 20, max: 4096 };
const PRICED_TYPES = ["price", "arranged"];

/** Attributes that ads may carry though their category has no field for them. */
const ALWAYS_ALLOWED = new Set([
  "price",
  "price_type",
  "secondary_price",
  "agent_code",
  "ft_unit",
  "free-ad-commission",
]);

/** The app shows the first message only. */
export function refuse(field: string, message: string): never {
  throw new Refusal(422, { status: "error", messages: [{ field, message }] });
}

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

export function checkCategory({ catalogue }: Desk, body: Body): Category {
  const category = catalogue.categories.find(textIn(body, "category_id"));
  return category && catalogue.categories.childrenOf(category.id).length === 0
    ? category
    : refuse("category_id", "Ads belong to a category without sub-categories");
}

export function checkLocation({ catalogue }: Desk, body: Body, category: Category): Location {
  const location = catalogue.locations.find(textIn(body, "location_id"));
  if (location === undefined) {
    return refuse("location_id", "There is no such location");
  }
  const { min = 1, max = DEEPEST_LOCATION } = category.locationDepthLimits ?? {};
  const closed = catalogue.categories
    .pathOf(category.id)
    .some(({ id }) => location.disabledCategoryIDs?.includes(id));
  const isOpen =
    category.roles.includes("non_editable_location") || (location.level >= min && location.level <= max);
  return closed || !isOpen
    ? refuse("location_id", "This location cannot be used in this category")
    : location;
}

/** Said by the account, whatever is sent. */
const VERIFIED_MARK = "seller_verified";

type Value = string | number | string[] | null;

function checkValue(field: CategoryField, value: unknown): Value {
  const choices = Object.values(field.choices).flat();
  if (choices.length > 0) {
    const wanted = (Array.isArray(value) ? value : [value]).map(String);
    if (!wanted.every((one) => choices.some((choice) => choice.value === one))) {
      refuse(field.attribute, `${field.name.en} has no such choice`);
    }
    return field.valueType === "enum_multiple" ? wanted : (wanted[0] ?? null);
  }
  if (field.valueType !== "integer" && field.valueType !== "float") {
    return String(value);
  }
  const number = Number(value);
  const isInside = number >= (field.minValue ?? -Infinity) && number <= (field.maxValue ?? Infinity);
  return isInside ? number : refuse(field.attribute, `${field.name.en} is out of range`);
}

const isMissing = (value: unknown) =>
  value === null || value === undefined || value === "" || (Array.isArray(value) && value.length === 0);

/** The values of the category's fields, checked one by one. */
export function checkExtraFields({ catalogue }: Desk, body: Body, category: Category): Record<string, Value> {
  const given = (body.extra_fields ?? {}) as Record<string, unknown>;
  const fields = catalogue.fieldsOf(category.id);
  const byAttribute = new Map(fields.map((field) => [field.attribute, field]));
  const values: Record<string, Value> = {};
  for (const [attribute, value] of Object.entries(given)) {
    const field = byAttribute.get(attribute);
    if (isMissing(value) || attribute === VERIFIED_MARK) {
      continue;
    }
    if (field !== undefined) {
      values[attribute] = checkValue(field, value);
    } else if (ALWAYS_ALLOWED.has(attribute)) {
      values[attribute] = typeof value === "number" ? value : String(value);
    } else {
      refuse(attribute, `${category.name.en} has no field ${attribute}`);
    }
  }
  const priceType = values.price_type;
  const hasPrice = priceType === undefined || PRICED_TYPES.includes(String(priceType));
  const missing = fields.find(
    ({ attribute, isMandatory }) =>
      isMandatory && values[attribute] === undefined && (attribute !== "price" || hasPrice),
  );
  return missing ? refuse(missing.attribute, `${missing.name.en} is needed`) : values;
}
