import type { CategoryField } from "../types.ts";

type Name = [en: string, ar: string];
/** The app shows an icon for the slugs that it knows. */
export type ChoiceSeed = [value: string, en: string, ar: string, slug?: string];

export interface FieldTemplate {
  attribute: string;
  name: Name;
  filterType: CategoryField["filterType"];
  valueType: CategoryField["valueType"];
  roles?: CategoryField["roles"];
  isMandatory?: boolean;
  groupIndex?: number;
  bounds?: [minimum: number, maximum: number];
  maxLength?: number;
  choices?: ChoiceSeed[];
  /** Headings with the values below them. */
  groups?: { label: Name; values: string[] }[];
  placeholder?: Name;
  maxFieldFacetSize?: number;
}

const FILTER = "filterable";
const DIGITS = "formattable";

const number = (
  attribute: string,
  name: Name,
  bounds: [number, number],
  more: Partial<FieldTemplate> = {},
): FieldTemplate => ({
  attribute,
  name,
  filterType: "range",
  valueType: "integer",
  roles: [FILTER, DIGITS],
  bounds,
  ...more,
});

const choice = (
  attribute: string,
  name: Name,
  choices: ChoiceSeed[],
  more: Partial<FieldTemplate> = {},
): FieldTemplate => ({
  attribute,
  name,
  filterType: "single_choice",
  valueType: "enum",
  roles: [FILTER],
  choices,
  ...more,
});

export const PRICE = number("price", ["Price", "السعر"], [0, 1_000_000_000], {
  valueType: "float",
  isMandatory: true,
  maxLength: 9,
  placeholder: ["Enter price", "أدخل السعر"],
});

const PRICE_TYPE = choice(
  "price_type",
  ["Price Type", "نوع السعر"],
  [
    ["price", "Price", "سعر"],
    ["arranged", "Negotiable", "قابل للتفاوض"],
    ["exchange", "Exchange", "للمبادلة"],
    ["free", "Free", "مجاني"],
  ],
);

const REQUESTABLE_PRICE_TYPE: FieldTemplate = {
  ...PRICE_TYPE,
  choices: [...(PRICE_TYPE.choices ?? []), ["requestable", "Ask for price", "عند الطلب"]],
};

const CONDITION = choice(
  "new_used",
  ["Condition", "الحالة"],
  [
    ["1", "New", "جديد"],
    ["2", "Used", "مستعمل"],
  ],
  { isMandatory: true, groupIndex: 1 },
);

const MAKE = choice("make", ["Brand", "الماركة"], [], {
  isMandatory: true,
  groupIndex: 1,
  roles: [FILTER, "included_in_pathname", "hide_if_no_results"],
  maxFieldFacetSize: 100,
});

const MODEL = choice("model", ["Model", "الطراز"], [], {
  groupIndex: 1,
  roles: [FILTER, "hide_if_no_results"],
  maxFieldFacetSize: 100,
});

const YEAR = number("year", ["Year", "سنة الصنع"], [1950, 2030], {
  roles: [FILTER],
  isMandatory: true,
  groupIndex: 1,
  maxLength: 4,
});

const MILEAGE = number("mileage", ["Kilometers", "الكيلومترات"], [0, 1_000_000], {
  groupIndex: 1,
  maxLength: 7,
});

const TRANSMISSION = choice(
  "transmission",
  ["Transmission", "ناقل الحركة"],
  [
    ["1", "Automatic", "أوتوماتيك"],
    ["2", "Manual", "يدوي"],
  ],
  { groupIndex: 2 },
);

const FUEL = choice(
  "petrol",
  ["Fuel Type", "نوع الوقود"],
  [
    ["1", "Petrol", "بنزين"],
    ["2", "Diesel", "ديزل"],
    ["3", "Hybrid", "هجين"],
    ["4", "Electric", "كهرباء"],
  ],
  { filterType: "multiple_choice", groupIndex: 2 },
);

const BODY = choice(
  "body_type",
  ["Body Type", "شكل الهيكل"],
  [
    ["1", "Sedan", "سيدان"],
    ["2", "SUV", "دفع رباعي"],
    ["3", "Hatchback", "هاتشباك"],
    ["4", "Coupe", "كوبيه"],
    ["5", "Pick-up", "بيك أب"],
  ],
  { filterType: "multiple_choice", groupIndex: 2 },
);

const COLOR = choice(
  "color",
  ["Color", "اللون"],
  [
    ["1", "White", "أبيض"],
    ["2", "Black", "أسود"],
    ["3", "Silver", "فضي"],
    ["4", "Grey", "رمادي"],
    ["5", "Blue", "أزرق"],
    ["6", "Red", "أحمر"],
    ["7", "Gold", "ذهبي"],
  ],
  { filterType: "multiple_choice", groupIndex: 2 },
);

const DOORS = number("doors", ["Doors", "عدد الأبواب"], [2, 6], { roles: [], groupIndex: 2, maxLength: 1 });

const SEATS = number("seats", ["Seats", "عدد المقاعد"], [1, 9], { roles: [], groupIndex: 2, maxLength: 1 });

const CAR_FEATURES: FieldTemplate = {
  attribute: "features",
  name: ["Extra Features", "مواصفات إضافية"],
  filterType: "multiple_choice",
  valueType: "enum_multiple",
  roles: [FILTER],
  groupIndex: 3,
  choices: [
    ["1", "Air Bags (front & side)", "وسائد هوائية (أمامية وجانبية)", "airbag"],
    ["2", "A.B.S. Brakes", "فرامل مانعة للانغلاق", "ABS"],
    ["3", "Rear Camera", "كاميرا خلفية", "rear-view-camera"],
    ["4", "Parking Sensors", "حساسات ركن"],
    ["5", "Cruise Control", "مثبت سرعة"],
    ["6", "Leather Seats", "مقاعد جلدية", "power-seats"],
    ["7", "Sunroof (panoramic)", "فتحة سقف (بانورامية)", "sunroof"],
    ["8", "Heated Seats", "مقاعد مدفأة"],
    ["9", "Apple CarPlay", "أبل كاربلاي", "touchscreen"],
    ["10", "Navigation System", "نظام ملاحة"],
    ["11", "Premium Sound", "نظام صوت فاخر", "front-speakers"],
  ],
  groups: [
    { label: ["Safety", "السلامة"], values: ["1", "2", "3", "4"] },
    { label: ["Comfort", "الراحة"], values: ["5", "6", "7", "8"] },
    { label: ["Entertainment", "الترفيه"], values: ["9", "10", "11"] },
  ],
};

const PAYMENT = choice(
  "payment_option",
  ["Payment Option", "طريقة الدفع"],
  [
    ["1", "Cash", "نقدًا"],
    ["2", "Installment", "بالتقسيط"],
    ["3", "Cash or Installment", "نقدًا أو بالتقسيط"],
  ],
);

const DOWN_PAYMENT = number("down_payment", ["Down Payment", "الدفعة الأولى"], [0, 100_000_000], {
  roles: [FILTER, DIGITS],
  maxLength: 9,
});

const RENTAL_PERIOD = choice(
  "rental_period",
  ["Rental Period", "مدة الإيجار"],
  [
    ["1", "Daily", "يومي"],
    ["2", "Weekly", "أسبوعي"],
    ["3", "Monthly", "شهري"],
    ["4", "Yearly", "سنوي"],
    ["5", "By agreement", "حسب الاتفاق"],
  ],
  { isMandatory: true },
);

const HOME_TYPE = choice(
  "type",
  ["Type", "النوع"],
  [
    ["1", "Apartment", "شقة"],
    ["2", "Villa", "فيلا"],
    ["3", "Duplex", "دوبلكس"],
    ["4", "Penthouse", "بنتهاوس"],
    ["5", "Studio", "استوديو"],
    ["6", "Chalet", "شاليه"],
  ],
  { filterType: "multiple_choice", isMandatory: true, groupIndex: 1 },
);

const PREMISES_TYPE = choice(
  "type",
  ["Type", "النوع"],
  [
    ["1", "Office", "مكتب"],
    ["2", "Shop", "محل"],
    ["3", "Warehouse", "مستودع"],
    ["4", "Restaurant", "مطعم"],
    ["5", "Clinic", "عيادة"],
  ],
  { filterType: "multiple_choice", isMandatory: true, groupIndex: 1 },
);

const counts = (last: number): ChoiceSeed[] =>
  Array.from(
    { length: last },
    (_, index): ChoiceSeed => [String(index + 1), String(index + 1), String(index + 1)],
  );

const ROOMS: FieldTemplate = {
  attribute: "rooms",
  name: ["Bedrooms", "غرف النوم"],
  filterType: "range",
  valueType: "enum",
  roles: [FILTER],
  isMandatory: true,
  groupIndex: 1,
  choices: [["0", "Studio", "استوديو"], ...counts(7)],
};

const BATHROOMS: FieldTemplate = {
  attribute: "bathrooms",
  name: ["Bathrooms", "الحمامات"],
  filterType: "multiple_choice",
  valueType: "enum",
  roles: [FILTER],
  groupIndex: 1,
  choices: counts(6),
};

const AREA = number("ft", ["Size (m²)", "المساحة (م²)"], [1, 1_000_000], {
  isMandatory: true,
  groupIndex: 1,
  maxLength: 7,
});

const FURNISHED = choice(
  "furnished",
  ["Furnished", "مفروش"],
  [
    ["1", "Yes", "نعم"],
    ["2", "No", "لا"],
    ["3", "Semi furnished", "شبه مفروش"],
  ],
  { groupIndex: 2 },
);

const OWNERSHIP = choice(
  "ownership",
  ["Ownership", "الملكية"],
  [
    ["1", "Title deed", "سند ملكية"],
    ["2", "Share of a plot", "أسهم"],
    ["3", "Under construction", "قيد الإنشاء"],
  ],
  { groupIndex: 2 },
);

const AMENITIES: FieldTemplate = {
  attribute: "amenities",
  name: ["Amenities", "المرافق"],
  filterType: "multiple_choice",
  valueType: "enum_multiple",
  roles: [FILTER],
  groupIndex: 3,
  choices: [
    ["1", "Balcony", "شرفة"],
    ["2", "Sea view", "إطلالة بحرية"],
    ["3", "Parking", "موقف سيارة"],
    ["4", "Generator", "مولد"],
    ["5", "Solar system", "طاقة شمسية"],
    ["6", "Swimming pool", "مسبح"],
    ["7", "Elevator", "مصعد"],
    ["8", "Security", "حراسة"],
    ["9", "Fireplace", "مدفأة"],
  ],
};

const STORAGE = choice(
  "storage",
  ["Storage", "سعة التخزين"],
  [
    ["64", "64 GB", "64 غيغابايت"],
    ["128", "128 GB", "128 غيغابايت"],
    ["256", "256 GB", "256 غيغابايت"],
    ["512", "512 GB", "512 غيغابايت"],
    ["1024", "1 TB", "1 تيرابايت"],
  ],
  { filterType: "multiple_choice", groupIndex: 1 },
);

const GENDER = choice(
  "gender",
  ["Gender", "الجنس"],
  [
    ["1", "Male", "ذكر"],
    ["2", "Female", "أنثى"],
  ],
  { filterType: "single_choice_inline", groupIndex: 1 },
);

const AGE = choice(
  "age",
  ["Age", "العمر"],
  [
    ["1", "Up to 3 months", "حتى 3 أشهر"],
    ["2", "3 to 12 months", "من 3 إلى 12 شهرًا"],
    ["3", "Over 1 year", "أكثر من سنة"],
  ],
  { groupIndex: 1 },
);

const salary = (attribute: string, name: Name) =>
  number(attribute, name, [0, 1_000_000], { maxLength: 7, groupIndex: 1 });

const SALARY_PERIOD = choice(
  "salary_period",
  ["Salary Period", "فترة الراتب"],
  [
    ["1", "Monthly", "شهري"],
    ["2", "Weekly", "أسبوعي"],
    ["3", "Hourly", "بالساعة"],
  ],
  { groupIndex: 1, roles: [] },
);

const EMPLOYMENT = choice(
  "employment_type",
  ["Employment Type", "نوع العمل"],
  [
    ["1", "Full time", "دوام كامل"],
    ["2", "Part time", "دوام جزئي"],
    ["3", "Remote", "عن بعد"],
  ],
  { filterType: "multiple_choice", groupIndex: 1 },
);

const CAR_MAKE: FieldTemplate = { ...MAKE, roles: [...(MAKE.roles ?? []), "non_editable"] };
const SEVERAL_MAKES: FieldTemplate = { ...MAKE, filterType: "multiple_choice" };
const CAR_MILEAGE: FieldTemplate = { ...MILEAGE, isMandatory: true };

/** A detail that ads tell and nobody filters by. */
const detail = (
  attribute: string,
  name: Name,
  valueType: FieldTemplate["valueType"],
  more: Partial<FieldTemplate> = {},
): FieldTemplate => ({ attribute, name, filterType: "single_choice", valueType, groupIndex: 2, ...more });

const VARIANT = detail("variant", ["Variant", "الإصدار"], "string", { groupIndex: 1, maxLength: 30 });
const REGISTERED = detail("registered", ["Registered", "مسجّلة"], "boolean");
const AVAILABLE_FROM = detail("available_from", ["Available From", "متاح من"], "datetime");
const INSTALLMENT_PLAN = detail("installment_plan", ["Installment Plan", "خطة التقسيط"], "enum", {
  choices: [
    ["12", "12 months", "12 شهرًا"],
    ["24", "24 months", "24 شهرًا"],
    ["36", "36 months", "36 شهرًا"],
    ["60", "60 months", "60 شهرًا"],
  ],
});
const INSURANCE = number("insurance", ["Insurance", "التأمين"], [0, 1_000_000], {
  roles: [DIGITS],
  groupIndex: 2,
  maxLength: 7,
});
const AGENT_CODE = detail("agent_code", ["Agent Code", "رقم الوكيل"], "string", {
  roles: ["exclude_from_post_an_ad"],
  maxLength: 12,
});

const priced = [PRICE, PRICE_TYPE];
const goods = [...priced, CONDITION];
const homes = [PRICE, REQUESTABLE_PRICE_TYPE, HOME_TYPE, ROOMS, BATHROOMS, AREA, FURNISHED];
const premises = [PRICE, REQUESTABLE_PRICE_TYPE, PREMISES_TYPE, AREA];
const land = [PRICE, REQUESTABLE_PRICE_TYPE, AREA];

export const FIELD_SETS = {
  priced,
  goods,
  branded: [...goods, MAKE],
  phone: [...goods, MAKE, STORAGE, COLOR],
  car: [
    PRICE,
    REQUESTABLE_PRICE_TYPE,
    PAYMENT,
    DOWN_PAYMENT,
    CAR_MAKE,
    MODEL,
    VARIANT,
    YEAR,
    CONDITION,
    CAR_MILEAGE,
    TRANSMISSION,
    FUEL,
    BODY,
    COLOR,
    DOORS,
    SEATS,
    CAR_FEATURES,
    INSTALLMENT_PLAN,
  ],
  carForRent: [PRICE, RENTAL_PERIOD, MAKE, MODEL, YEAR, TRANSMISSION, BODY],
  motorcycle: [PRICE, PRICE_TYPE, SEVERAL_MAKES, MODEL, YEAR, CONDITION, MILEAGE, COLOR, REGISTERED],
  homeForSale: [...homes, OWNERSHIP, AMENITIES, AGENT_CODE],
  homeForRent: [...homes, RENTAL_PERIOD, AMENITIES, INSURANCE, AVAILABLE_FROM, AGENT_CODE],
  premisesForSale: [...premises, OWNERSHIP],
  premisesForRent: [...premises, RENTAL_PERIOD],
  landForSale: [...land, OWNERSHIP],
  landForRent: [...land, RENTAL_PERIOD],
  animal: [...priced, GENDER, AGE],
  job: [
    salary("salary_from", ["Salary From", "الراتب من"]),
    salary("salary_to", ["Salary To", "الراتب إلى"]),
    SALARY_PERIOD,
    EMPLOYMENT,
  ],
  service: priced,
} satisfies Record<string, FieldTemplate[]>;

export type FieldSet = keyof typeof FIELD_SETS;
