/*
 * Adds filter fields, choices and a town that differ from the usual records. Cats get seven new
 * fields, and strangers' cat ads get answers to six of them; cars get an extra make, which a few
 * cheap ads then take over. Fields are built by `field` and `createField`, and `withChoice`
 * appends a single choice to a finished one. It works on ads that are already in the tables.
 */
import type { Ad, CategoryField } from "../../types.ts";
import { createField } from "../fields.ts";
import type { ChoiceSeed, FieldTemplate } from "../fieldTemplates.ts";
import type { Scene } from "./index.ts";
import { findCategory, findStrangersAds } from "./searching.ts";

const FIRST_FIELD_ID = 95_000;
const TOWN_ID = 950;
const LADAS = 3;

type Name = FieldTemplate["name"];

/**
 * Choice values are the positions as text, counted from "1", so reordering the labels changes what
 * a stored answer means. A multiple choice also switches the value type, on which `answer`
 * depends.
 */
const field = (
  attribute: string,
  name: Name,
  filterType: FieldTemplate["filterType"],
  labels: readonly Name[],
): FieldTemplate => ({
  attribute,
  name,
  filterType,
  valueType: filterType === "multiple_choice" ? "enum_multiple" : "enum",
  roles: ["filterable"],
  groupIndex: 2,
  choices: labels.map(([en, ar], index): ChoiceSeed => [String(index + 1), en, ar]),
});

/** The number of choices decides between no control, chips and a list. */
const CAT_FIELDS = [
  field("microchip", ["Microchip", "الشريحة الإلكترونية"], "single_choice", [["Fitted", "مزروعة"]]),
  field("coat", ["Coat", "الفرو"], "single_choice", [
    ["Short", "قصير"],
    ["Medium", "متوسط"],
    ["Long", "طويل"],
    ["Curly", "مجعّد"],
  ]),
  field("papers", ["Papers", "الأوراق"], "multiple_choice", [["Health record", "دفتر صحي"]]),
  field("care", ["Care", "الرعاية"], "multiple_choice", [
    ["Vaccinated", "مطعّمة"],
    ["Neutered", "معقّمة"],
  ]),
  field("good_with", ["Good With", "تتآلف مع"], "multiple_choice", [
    ["Children", "الأطفال"],
    ["Dogs", "الكلاب"],
    ["Other cats", "القطط الأخرى"],
  ]),
  field("comes_with", ["Comes With", "الملحقات"], "multiple_choice", [
    ["Carrier", "حقيبة نقل"],
    ["Litter box", "صندوق رمل"],
    ["Food", "طعام"],
    ["Toys", "ألعاب"],
  ]),
];

/** No ad has a value for it. */
const SHOW_TITLE: FieldTemplate = {
  ...field("show_title", ["Show Title", "لقب المعارض"], "single_choice", [["Champion", "بطل"]]),
  roles: ["filterable", "hide_if_no_results"],
};

/** Each choice in turn, and now and then none. */
function answer({ attribute, choices = [], valueType }: FieldTemplate, turn: number): Ad["extraFields"] {
  // The remainder runs one past the last choice, and that extra turn is the empty one: with four
  // coats, turns 0 to 3 give "1" to "4", turn 4 gives nothing and turn 5 starts again.
  const [value] = choices[turn % (choices.length + 1)] ?? [];
  // Multiple-choice answers are stored as a list even when there is only one value.
  return value === undefined ? {} : { [attribute]: valueType === "enum_multiple" ? [value] : value };
}

/**
 * Returns a new field and leaves `to` unchanged; the result holds its choices under `all` alone.
 * The field needs at least one choice with an id, because `Math.max` of nothing is -Infinity.
 */
function withChoice(to: CategoryField, choice: Omit<CategoryField["choices"][string][number], "id">) {
  const all = to.choices.all ?? [];
  const id = Math.max(...all.map((one) => one.id)) + 1;
  return { ...to, choices: { all: [...all, { ...choice, id }] } };
}

function describeCats(scene: Scene): void {
  const { fields, ads } = scene.tables;
  const cats = findCategory(scene, "cats");
  // Counted before the new fields are put in, so their numbering carries on after the existing
  // ones: with five known fields the first new one gets 6.
  const known = fields.filter(({ categoryID }) => categoryID === cats.id).length;
  // A choice without a priority is no longer offered.
  const withdrawn = { value: "0", label: { en: "Hairless", ar: "بلا فرو" }, displayPriority: null };
  [...CAT_FIELDS, SHOW_TITLE].forEach((template, index) => {
    const created = createField(template, FIRST_FIELD_ID + index, cats.id, known + index + 1);
    // The withdrawn coat is added to the stored field and not to the template, so `answer` never
    // gives it to an ad.
    fields.put(template.attribute === "coat" ? withChoice(created, withdrawn) : created);
  });
  findStrangersAds(scene, cats).forEach((ad, turn) => {
    // The same turn gives different results as the fields differ in length. On turn 3, microchip,
    // papers and good_with are empty, coat is "4", care is ["1"] and comes_with is ["4"].
    const answers = CAT_FIELDS.map((template) => answer(template, turn));
    // Answers are laid over a fresh object, so the ad's other extra fields survive.
    ads.put({ ...ad, extraFields: Object.assign({}, ad.extraFields, ...answers) });
  });
}

/** A make without models, slug and logo. */
function sellLadas(scene: Scene): void {
  const { fields, ads } = scene.tables;
  const cars = findCategory(scene, "cars-for-sale");
  const makes = fields.find(({ categoryID, attribute }) => categoryID === cars.id && attribute === "make");
  if (makes === undefined) {
    throw new Error("Cars have no makes");
  }
  // One more than the number of makes, to place the new one after them.
  const displayPriority = (makes.choices.all?.length ?? 0) + 1;
  fields.put(withChoice(makes, { value: "Lada", label: { en: "Lada", ar: "لادا" }, displayPriority }));
  // Private sellers only. A missing price becomes NaN, which is not above 0, so such ads drop out
  // together with the free ones before the sort.
  const cheapest = findStrangersAds(scene, cars)
    .filter(({ agencyExternalID, extraFields }) => !agencyExternalID && Number(extraFields.price) > 0)
    .sort((one, other) => Number(one.extraFields.price) - Number(other.extraFields.price));
  for (const ad of cheapest.slice(0, LADAS)) {
    // Model and variant belong to the former make and have to go, since the new one has no models.
    const { model: _model, variant: _variant, ...rest } = ad.extraFields;
    ads.put({
      ...ad,
      title: { en: `Lada ${rest.year}, one owner`, ar: `لادا ${rest.year}، مالك واحد` },
      description: {
        en: "Starts every morning and climbs any hill. Papers are in order.",
        ar: "تدور كل صباح وتصعد أي طلعة. أوراقها كاملة.",
      },
      extraFields: { ...rest, make: "Lada" },
    });
  }
}

/**
 * `geography` is null on purpose, so that code meets a town that cannot be put on a map. If
 * "nabatieh" is not found, the town has no parent.
 */
function addTownWithoutCoordinates({ tables: { locations } }: Scene): void {
  locations.put({
    id: TOWN_ID,
    externalID: `2-${TOWN_ID}`,
    parentID: locations.find(({ slug }) => slug === "nabatieh")?.id ?? null,
    level: 2,
    slug: "tebnine",
    name: { en: "Tebnine", ar: "تبنين" },
    geography: null,
    roles: ["allows_delivery"],
  });
}

/** What the filters have a control or a rule for, and the usual records lack. */
export function addOddFilters(scene: Scene): void {
  describeCats(scene);
  sellLadas(scene);
  addTownWithoutCoordinates(scene);
}
