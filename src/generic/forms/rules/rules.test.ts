import { subDays } from "date-fns/subDays";
import { createFormControl } from "react-hook-form";
import { i18n, loadCatalog, today } from "src/core";
import { CategoryFieldValueType } from "src/domain";
import { expect, it } from "vitest";
import type { FieldRules } from "../types";
import * as rules from ".";

await loadCatalog(i18n.language);
i18n.load();

/** What a field with these rules says once the value has been entered. */
async function judge(fieldRules: FieldRules, value: unknown): Promise<string | undefined> {
  const form = createFormControl<Record<string, unknown>>({
    mode: "onChange",
    defaultValues: { field: null },
  });
  form.register("field", fieldRules);
  form.setValue("field", value);
  await form.trigger("field");
  return form.getFieldState("field").error?.message;
}

const letters = (count: number) => "a".repeat(count);
const digits = (count: number) => "123456789012".slice(0, count);
const daysAgo = (days: number) => subDays(today(), days);

const required = { required: true };
const optional = { required: false };
const name = rules.nameRules({ required: true, allowPhoneNumbers: false });
const nameWithNumbers = rules.nameRules({ required: true, allowPhoneNumbers: true });
const anyPhone = rules.phoneNumberRules({ required: true, onlyMobile: false });
const mobilePhone = rules.phoneNumberRules({ required: true, onlyMobile: true });
const strongPassword = rules.passwordRules({ withMinLength: true, withPatternValidation: true });
const patternOnly = rules.passwordRules({ withPatternValidation: true });
const confirmation = rules.passwordRules({ confirmed: { value: "abc" } });
const differing = rules.passwordRules({ current: { value: "abc" } });

const field = {
  isMandatory: false,
  valueType: CategoryFieldValueType.STRING,
  minLength: null,
  maxLength: null,
  minValue: null,
  maxValue: null,
};
const integer = { ...field, valueType: CategoryFieldValueType.INTEGER };
const float = { ...field, valueType: CategoryFieldValueType.FLOAT };
const inWords = { min: (bound: number) => (bound === 1000 ? "one thousand" : null) };

const EMPTY = "Field should not be empty";
const WITHOUT_POINT = "Please enter a value without decimal point.";
const tooLong = (length: number) =>
  `A maximum length of ${length} characters is allowed. Please edit the field.`;
const tooShort = (length: number) =>
  `A minimum length of ${length} characters is required. Please edit the field.`;

/** A message, the rules that give it, a value that causes it and its neighbour that does not. */
const cases: [message: string, FieldRules, wrong: unknown, right: unknown][] = [
  [EMPTY, name, "", "Jo"],
  ["Name is too short", name, "J", "Jo"],
  ["Name is too long", name, letters(61), letters(60)],
  ["Name is too long", name, `${letters(53)}03123456`, letters(60)],
  ["Name should not contain phone numbers", name, "Rana 03 123 456", "Rana 2024"],
  ["Name should not contain phone numbers", name, "Rana +961 3 123 456", "Rana 3"],
  ["This is not a valid name", name, "   ", " J "],
  ["Name is too short", nameWithNumbers, "J", "Rana 03 123 456"],

  ["Description is too long", rules.userDescriptionRules(), letters(141), letters(140)],
  ["This is not a valid description", rules.userDescriptionRules(), " \n ", ""],

  ["Field cannot be empty", rules.commentRules(), "", "Bad"],
  ["Comment is too short", rules.commentRules(), "No", "Not"],
  ["Comment is too long", rules.commentRules(), letters(257), letters(256)],
  ["This is not a valid comment", rules.commentRules(), "    ", "  ok"],

  [EMPTY, rules.addressRules(required), "", "A1"],
  ["Address is too short", rules.addressRules(required), "A", "A1"],
  ["Address is too long", rules.addressRules(required), letters(121), letters(120)],
  ["This is not a valid address", rules.addressRules(required), "  ", " A"],
  ["Address is too short", rules.addressRules(optional), "A", "  "],

  [EMPTY, rules.emailRules(required), "", "a@b.co"],
  ["This email is not valid", rules.emailRules(optional), "a@b.c", "A.B+c@d-e.CO"],
  ["This email is not valid", rules.emailRules(optional), "a b@c.com", ""],

  [EMPTY, anyPhone, "", "+96171123456"],
  ["This phone number is not valid", anyPhone, "+9617112345", "+96171123456"],
  ["This phone number is not valid", anyPhone, "71123456", "+9611345678"],
  ["This phone number is not valid", mobilePhone, "+9611345678", "+96171123456"],
  ["This phone number is not valid", mobilePhone, "+442079460958", "+12025550123"],
  ["This phone number is not valid", rules.phoneNumberRules({ required: false, onlyMobile: false }), "+", ""],

  [EMPTY, rules.passwordRules({}), "", "x"],
  ["Password is too short. It should be at least 8 characters long", strongPassword, "abc-123", "abc-1234"],
  [
    "Password must include at least 1 number, 1 special character, 1 letter",
    strongPassword,
    "abcd1234",
    "abcd_123",
  ],
  ["Password must include at least 1 number, 1 special character, 1 letter", patternOnly, "a-1", "abcdef-1"],
  [
    "Password must include at least 1 number, 1 special character, 1 letter",
    strongPassword,
    "1234567!",
    "123456!a",
  ],
  ["Password does not match", confirmation, "abd", "abc"],
  ["The new password should be different than the existing one", differing, "abc", "abd"],

  ["Title should not be empty", rules.adTitleRules(), "", "Table"],
  ["This is not a valid title", rules.adTitleRules(), " \t ", "Table"],
  ["This is not a valid title", rules.adTitleRules(), "https://example.com/table", "Table"],
  [tooShort(5), rules.adTitleRules(), "  Sofa  ", "  Table  "],
  [tooLong(70), rules.adTitleRules(), letters(71), ` ${letters(70)} `],
  ["Description should not be empty", rules.adDescriptionRules(), "", letters(20)],
  ["This is not a valid description", rules.adDescriptionRules(), "  ", letters(20)],
  [tooShort(20), rules.adDescriptionRules(), letters(19), letters(20)],
  [tooLong(4096), rules.adDescriptionRules(), letters(4097), letters(4096)],

  ["Field should contain a valid note", rules.noteRules(required), "", "."],
  [tooLong(4096), rules.noteRules(optional), letters(4097), ""],

  [EMPTY, rules.taxNumberRules(required), "", "12345678"],
  ["Too short to be a valid Tax number", rules.taxNumberRules(optional), digits(7), digits(8)],
  ["Too long to be a valid Tax number", rules.taxNumberRules(optional), digits(10), ""],
  ["This is not a valid Tax number", rules.taxNumberRules(optional), digits(9), "1234567-8"],
  ["This is not a valid Tax number", rules.taxNumberRules(optional), 12345678, "12345678"],

  [EMPTY, rules.commercialNumberRules(required), "", digits(9)],
  ["Too short to be a valid commercial number", rules.commercialNumberRules(optional), digits(8), digits(9)],
  ["This is not a valid commercial number", rules.commercialNumberRules(optional), digits(10), "12345-6789"],
  [
    "This is not a valid commercial number",
    rules.commercialNumberRules(optional),
    "1-2-------",
    "1-23456789",
  ],
  [
    "This is not a valid commercial number",
    rules.commercialNumberRules(optional),
    "12-34567890",
    "12-3456-789",
  ],

  [EMPTY, rules.birthdayRules(required), null, daysAgo(1)],
  [
    "You should be at least 13 years old",
    rules.birthdayRules({ ...optional, minAge: 13 }),
    daysAgo(4744),
    daysAgo(4745),
  ],
  ["You should be at least 13 years old", rules.birthdayRules({ ...optional, minAge: 13 }), daysAgo(0), null],

  ["Field should contain a valid city", rules.cityRules(required), null, { name: "Beirut" }],
  ["Field should contain a valid city", rules.cityRules(optional), { name: "Bei", isTyped: true }, null],
  [EMPTY, rules.customerTypeRules(), null, "business"],
  ["This is not a valid customer type", rules.customerTypeRules(), "company", "residential"],
  [EMPTY, rules.reportUserReasonRules(), "", "1"],
  ["This is not a valid reason", rules.reportUserReasonRules(), "7", "6"],
  [EMPTY, rules.reportAdReasonRules(), null, "other"],
  ["This is not a valid reason", rules.reportAdReasonRules(), "1", "wrong_category"],

  [EMPTY, rules.categoryFieldRules({ ...field, isMandatory: true }), "", "x"],
  [EMPTY, rules.categoryFieldRules({ ...field, isMandatory: true }), [], ["x"]],
  [tooShort(2), rules.categoryFieldRules({ ...field, minLength: 2 }), "x", "xy"],
  [tooLong(2), rules.categoryFieldRules({ ...field, maxLength: 2 }), "xyz", "xy"],
  [
    "Value should be at least 1. Please edit the field.",
    rules.categoryFieldRules({ ...integer, minValue: 1 }),
    "0.5",
    "1",
  ],
  [
    "Value should be at least 0. Please edit the field.",
    rules.categoryFieldRules({ ...integer, minValue: 0 }),
    "-3",
    "0",
  ],
  [
    "Value should be at most 9. Please edit the field.",
    rules.categoryFieldRules({ ...float, maxValue: 9 }),
    "9.5",
    "9",
  ],
  [
    "Value should be at least one thousand. Please edit the field.",
    rules.categoryFieldRules({ ...integer, minValue: 1000 }, inWords),
    "999",
    "1000",
  ],
  [
    "Value should be at least 5. Please edit the field.",
    rules.categoryFieldRules({ ...integer, minValue: 5 }, inWords),
    "4",
    "5",
  ],
  [WITHOUT_POINT, rules.categoryFieldRules({ ...integer, maxValue: 0 }), "12.5", "12"],
  [WITHOUT_POINT, rules.categoryFieldRules(integer), "-3", ""],
  ["Please enter a valid number.", rules.categoryFieldRules(float), "12.", ".5"],
  ["Please enter a valid number.", rules.categoryFieldRules(float), "-3", "12.5"],
  ["Please enter a valid number.", rules.categoryFieldRules(float), "twelve", "12"],
];

it.each(cases)("says “%s”", async (message, fieldRules, wrong, right) => {
  expect(await judge(fieldRules, wrong)).toBe(message);
  expect(await judge(fieldRules, right)).toBeUndefined();
});

it("asks nothing of an empty field that may stay empty", async () => {
  const all = [
    rules.nameRules({ ...optional, allowPhoneNumbers: false }),
    rules.addressRules(optional),
    rules.noteRules(optional),
    rules.commercialNumberRules(optional),
    rules.cityRules(optional),
    rules.categoryFieldRules({ ...integer, minValue: 5, minLength: 2 }),
  ];
  expect(await Promise.all(all.map((one) => judge(one, "")))).toEqual(all.map(() => undefined));
});
