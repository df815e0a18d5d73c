/*
 * Checks the extra fields of an ad against its category and returns the values to store. Each
 * given value is first dropped as absent, matched with the offered choices or checked by type;
 * refusals name the attribute at fault. Rules that span several values, such as price with price
 * type, or that compare with the ad being edited, run last, on the collected result.
 */
import type { Ad, Category, CategoryField, FieldChoice } from "../../store/index.ts";
import type { Body } from "../body.ts";
import type { Desk } from "../desk.ts";
import { refuse } from "./validate.ts";

type Values = Ad["extraFields"];
type Given = Record<string, unknown>;

const PRICED_TYPES = ["price", "arranged"];
/** Attributes that ads may carry though their category has no field for them. */
const ALWAYS_ALLOWED = new Set([
  "price_type",
  "secondary_price",
  "agent_code",
  "ft_unit",
  "free-ad-commission",
]);
/** Said by the account, whatever is sent. */
const VERIFIED_MARK = "seller_verified";

const allChoicesOf = ({ choices }: CategoryField): FieldChoice[] => Object.values(choices).flat();

/** A model is offered under its make alone. */
function offeredChoices(field: CategoryField, fields: readonly CategoryField[], given: Given): FieldChoice[] {
  // Finds the choices picked in any field, since their IDs are the keys of dependent lists. If the
  // picked make has ID 12, the model field offers choices[12]; with no make picked it offers
  // nothing and each model is refused.
  const chosen = fields.flatMap((other) =>
    allChoicesOf(other).filter(({ value }) => value === given[other.attribute]),
  );
  return field.choices.all ?? chosen.flatMap(({ id }) => field.choices[id] ?? []);
}

function checkChoice(field: CategoryField, offered: readonly FieldChoice[], value: unknown): Values[string] {
  const isMultiple = field.valueType === "enum_multiple";
  // Compared as text, so the number 3 matches the choice "3". A lone value for a multiple field
  // counts as a list of one.
  const wanted = (isMultiple && Array.isArray(value) ? value : [value]).map(String);
  if (
    (Array.isArray(value) && !isMultiple) ||
    !wanted.every((one) => offered.some((choice) => choice.value === one))
  ) {
    refuse(field.attribute, `${field.name.en} has no such choice`);
  }
  return isMultiple ? wanted : String(value);
}

function checkTyped(field: CategoryField, value: unknown): Values[string] {
  if (field.valueType !== "integer" && field.valueType !== "float") {
    return String(value).length <= (field.maxLength ?? Infinity)
      ? String(value)
      : refuse(field.attribute, `${field.name.en} is too long`);
  }
  const number = Number(value);
  // A missing limit is infinite and the limits are inclusive. Text that is no number becomes NaN,
  // fails both comparisons and is refused.
  const isInside = number >= (field.minValue ?? -Infinity) && number <= (field.maxValue ?? Infinity);
  return isInside ? number : refuse(field.attribute, `${field.name.en} is out of range`);
}

/** The form sends 0 for an optional number that was emptied. */
const isAbsent = (value: unknown, field: CategoryField | undefined) =>
  value === null ||
  value === undefined ||
  value === "" ||
  (value === 0 && !field?.isMandatory) ||
  (Array.isArray(value) && value.length === 0);

function checkPrice({ price, price_type: type }: Values): void {
  // Without a price type the offer counts as priced.
  if (type !== undefined && !PRICED_TYPES.includes(String(type))) {
    if (price !== undefined) {
      refuse("price", "This kind of offer has no price");
    }
  } else if (!(Number(price) >= 1)) {
    refuse("price", "The price must be at least 1");
  }
}

function checkComplete(fields: readonly CategoryField[], values: Values, edited: Ad | null): void {
  for (const { attribute, name, isMandatory, roles } of fields) {
    if (attribute === "price") {
      checkPrice(values);
    } else if (isMandatory && values[attribute] === undefined) {
      refuse(attribute, `${name.en} is needed`);
    }
    // Compared as text, with a missing value as "": 5 and "5" are equal, but leaving out a stored
    // value is a change. An edit must therefore send fixed fields again.
    const isChanged = String(values[attribute] ?? "") !== String(edited?.extraFields[attribute] ?? "");
    if (edited && isChanged && roles.includes("non_editable")) {
      refuse(attribute, `${name.en} cannot be changed`);
    }
  }
}

/** The values of the category's fields, checked one by one. */
export function checkExtraFields(
  { catalogue }: Desk,
  body: Body,
  category: Category,
  edited: Ad | null,
): Values {
  const given = (body.extra_fields ?? {}) as Given;
  const fields = catalogue.fieldsOf(category.id);
  // Fields outside any category are accepted too, but checkComplete gets only the category's own,
  // so these are not demanded.
  const allowed = [...fields, ...catalogue.fieldsOf(null)];
  const values: Values = {};
  for (const [attribute, value] of Object.entries(given)) {
    const field = allowed.find((candidate) => candidate.attribute === attribute);
    if (isAbsent(value, field) || attribute === VERIFIED_MARK) {
      continue;
    }
    if (field !== undefined) {
      values[attribute] =
        allChoicesOf(field).length > 0
          ? checkChoice(field, offeredChoices(field, fields, given), value)
          : checkTyped(field, value);
    } else if (ALWAYS_ALLOWED.has(attribute)) {
      // Numbers stay numbers; anything else is stored as text.
      values[attribute] = typeof value === "number" ? value : String(value);
    } else {
      refuse(attribute, `${category.name.en} has no field ${attribute}`);
    }
  }
  // Waits for the loop to end, because the price can only be judged once the price type is known,
  // whatever order they were sent in.
  checkComplete(fields, values, edited);
  return values;
}
