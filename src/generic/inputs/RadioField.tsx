import { addTestID } from "src/core";
import { Radio, RadioGroup, type RadioGroupProps } from "src/kit";
import type { FormFieldBinding } from "../forms";
import type { Choice } from "../rows";
import { ErrorCaption } from "./ErrorCaption";

interface RadioFieldProps<Value extends string | number>
  extends Omit<RadioGroupProps, "selectedIndex" | "onChange" | "children">,
    Partial<Pick<FormFieldBinding, "isValid" | "errorCaption" | "wasTouched">> {
  choices: readonly Choice<Value>[];
  value?: Value | null;
  onChange: (choice: Choice<Value> | null) => void;
}

/** Radios, one for each choice, with the field's error below. */
export function RadioField<Value extends string | number>({
  choices,
  value,
  isValid,
  onChange,
  errorCaption,
  wasTouched: _wasTouched,
  ...group
}: RadioFieldProps<Value>) {
  const error = isValid === true ? undefined : errorCaption;
  return (
    <>
      <RadioGroup
        {...group}
        {...addTestID("radioGroupChoices")}
        selectedIndex={choices.findIndex((choice) => choice.value === value)}
        onChange={(index) => onChange(choices[index] ?? null)}
      >
        {choices.map((choice) => (
          <Radio key={String(choice.value)} status={error ? "danger" : undefined}>
            {choice.label}
          </Radio>
        ))}
      </RadioGroup>
      <ErrorCaption text={error} />
    </>
  );
}
