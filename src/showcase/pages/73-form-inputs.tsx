import { useState } from "react";
import { CategoryFieldValueType } from "src/domain";
import {
  AutoCompleteInput,
  ButtonFormField,
  type Choice,
  ChoiceDropdown,
  ChoiceSelectionRow,
  DatePickerFormInput,
  ErrorCaption,
  LocalizedNumberInput,
  NumberFormFieldInput,
  RadioField,
  Range,
  SelectionList,
  Slider,
  StepperInput,
  TextFormFieldInput,
  useBirthdayFormField,
  useCategoryFieldFormField,
  useCategoryMultipleChoiceFormField,
  useDefaultForm,
} from "src/generic";
import { Button } from "src/kit";
import { system } from "src/platform/system";
import { Section } from "../components/Section";
import { sample } from "../sample";
import type { ShowcasePage } from "../types";

const conditions = (): Choice<string>[] => [
  { label: sample("New", "جديد"), value: "new" },
  { label: sample("Used", "مستعمل"), value: "used" },
  { label: sample("Damaged", "متضرر"), value: "damaged" },
];

function Texts() {
  const [text, setText] = useState("");
  const suggestions = ["Toyota Corolla", "Toyota Camry", "Toyota Land Cruiser"]
    .filter((label) => text && label.toLowerCase().includes(text.toLowerCase()))
    .map((label) => ({ label }));
  return (
    <>
      <TextFormFieldInput
        label={sample("Untouched", "لم يُلمس")}
        caption={sample("A caption", "تعليق توضيحي")}
        isValid={null}
      />
      <TextFormFieldInput
        label={sample("With an error", "مع خطأ")}
        value="Jo@"
        isValid={false}
        wasTouched
        errorCaption={sample("This email is not valid", "البريد الإلكتروني غير صالح")}
      />
      <TextFormFieldInput label={sample("Disabled", "معطّل")} value="Rana" disabled />
      <AutoCompleteInput
        label={sample("Model", "الطراز")}
        placeholder="Toyota"
        value={text}
        onTextChange={setText}
        suggestions={suggestions}
      />
    </>
  );
}

function Choices() {
  const [one, setOne] = useState<string | null>(null);
  const choose = (choice: Choice<string> | null) => setOne(choice?.value ?? null);
  const common = { choices: conditions(), value: one, onChange: choose };
  return (
    <>
      <ChoiceDropdown
        {...common}
        label={sample("Condition", "الحالة")}
        placeholder={sample("Choose", "اختر")}
      />
      <ChoiceDropdown {...common} label={sample("Disabled", "معطّل")} disabled />
      <RadioField
        {...common}
        isValid={one !== null}
        errorCaption={one === null ? sample("Please choose one", "يرجى الاختيار") : undefined}
      />
      <ChoiceSelectionRow
        choices={conditions()}
        selectedValue={one === null ? [] : [one]}
        onChange={choose}
      />
    </>
  );
}

const extras = () =>
  [
    sample("Air conditioning", "تكييف"),
    sample("Sunroof", "فتحة سقف"),
    sample("Leather seats", "مقاعد جلدية"),
    sample("Camera", "كاميرا"),
  ].map((label, index): Choice<string | number> => ({ label, value: index + 1 }));

const field = {
  isMandatory: true,
  minLength: null,
  maxLength: null,
  minValue: 1000,
  maxValue: 500_000,
  valueType: CategoryFieldValueType.INTEGER,
};
const mileageField = { ...field, attribute: "mileage" };
const extrasField = {
  ...field,
  attribute: "extras",
  minValue: null,
  maxValue: null,
  valueType: CategoryFieldValueType.ENUM_MULTIPLE,
};

function CategoryFields() {
  const { form, disabled } = useDefaultForm<{ mileage: string; extras: number[] }>({
    mileage: "",
    extras: [],
  });
  const mileage = useCategoryFieldFormField(mileageField, form);
  const chosen = useCategoryMultipleChoiceFormField(extrasField, form);
  const selected = chosen.value ?? [];
  const toggle = (choice: Choice<string | number>) =>
    chosen.onChange(extras().filter(({ value }) => selected.includes(value) !== (value === choice.value)));
  return (
    <>
      <NumberFormFieldInput
        {...mileage}
        label={sample("Mileage", "عداد المسافة")}
        keyboardType="number-pad"
      />
      <SelectionList
        choices={extras()}
        selectedValue={selected}
        onChange={toggle}
        hasError={Boolean(chosen.errorCaption)}
      />
      <ErrorCaption text={chosen.errorCaption} />
      <Button disabled={disabled} onPress={() => form.reset()}>
        {sample("Start again", "البدء من جديد")}
      </Button>
    </>
  );
}

function Numbers() {
  const [quantity, setQuantity] = useState(0);
  const [price, setPrice] = useState<number | null>(null);
  const [range, setRange] = useState<{ min?: number | null; max?: number | null }>({});
  return (
    <>
      <StepperInput value={quantity} minValue={0} maxValue={5} onChange={setQuantity} />
      <Slider
        accessibilityLabel={sample("Quantity", "الكمية")}
        value={quantity}
        max={5}
        step={1}
        onSlidingComplete={setQuantity}
      />
      <LocalizedNumberInput
        label={sample("Your offer", "عرضك")}
        value={price}
        onChange={setPrice}
        allowDecimals
        separators={system}
        caption={price ? `${price} USD` : " "}
      />
      <Range
        testID="price"
        value={range}
        onChange={setRange}
        captionFormatter={(bound) => (bound === null ? "" : `${bound} USD`)}
      />
      <Button appearance="outline" onPress={() => setRange({ min: null, max: null })}>
        {sample("Clear range", "مسح النطاق")}
      </Button>
    </>
  );
}

function Others() {
  const { form } = useDefaultForm<{ birthday: Date | null }>({ birthday: null });
  const birthday = useBirthdayFormField(form, "birthday", { minAge: 13 });
  return (
    <>
      <DatePickerFormInput
        label={sample("Birthday", "تاريخ الميلاد")}
        formField={birthday}
        minAge={13}
        hint={sample("You must be at least 13 years old.", "يجب ألا يقل عمرك عن 13 عامًا.")}
      />
      <DatePickerFormInput label={sample("Disabled", "معطّل")} formField={birthday} minAge={13} disabled />
      <ButtonFormField headerText={sample("Email", "البريد الإلكتروني")} appearance="outline">
        {sample("Verify your email", "تحقق من بريدك")}
      </ButtonFormField>
      <ButtonFormField
        appearance="outline"
        wasTouched
        isValid={false}
        errorCaption={sample("Not verified yet", "لم يتم التحقق بعد")}
      >
        {sample("Verify your email", "تحقق من بريدك")}
      </ButtonFormField>
    </>
  );
}

function Content() {
  return (
    <>
      <Section title="Text">
        <Texts />
      </Section>
      <Section title="Choices">
        <Choices />
      </Section>
      <Section title="Numbers">
        <Numbers />
      </Section>
      <Section title="Category fields">
        <CategoryFields />
      </Section>
      <Section title="Dates and buttons">
        <Others />
      </Section>
    </>
  );
}

export default { title: "Form inputs", Content } satisfies ShowcasePage;
