import { memo } from "react";
import { addTestID } from "src/core";
import { type AccessoryProps, Icon, Select, SelectItem, type SelectProps } from "src/kit";
import { keyboard } from "src/platform/keyboard";
import { Icons } from "src/theme";
import type { Choice, ChoiceValue } from "../rows";
import type { FormFieldBinding } from "./types";

const Checkmark = ({ style }: AccessoryProps) => <Icon name={Icons.CHECKMARK_OUTLINE} style={style} />;

export interface ChoiceDropdownProps<Value extends ChoiceValue>
  extends Omit<SelectProps, "value" | "selectedIndex" | "onSelect" | "children" | "size">,
    Partial<Pick<FormFieldBinding, "isValid" | "errorCaption" | "wasTouched">> {
  value?: Value | null;
  choices: readonly Choice<Value>[];
  onChange: (choice: Choice<Value> | null) => void;
}

function Dropdown<Value extends ChoiceValue>({
  value,
  choices,
  onChange,
  caption,
  // A text keeps the arrow at its end.
  placeholder = " ",
  testID = "choiceDropdownSelect",
  isValid: _isValid,
  errorCaption,
  wasTouched: _wasTouched,
  ...select
}: ChoiceDropdownProps<Value>) {
  const selectedIndex = choices.findIndex((choice) => choice.value === value);
  return (
    <Select
      {...select}
      {...addTestID(testID)}
      size="large"
      placeholder={placeholder}
      status={errorCaption ? "danger" : "basic"}
      caption={errorCaption ?? caption ?? " "}
      selectedIndex={selectedIndex === -1 ? null : selectedIndex}
      value={choices[selectedIndex]?.label}
      onSelect={(index) => onChange(choices[index] ?? null)}
      onFocus={keyboard.dismiss}
    >
      {choices.map((choice, index) => (
        <SelectItem
          key={choice.key ?? choice.label}
          title={choice.label}
          accessoryRight={index === selectedIndex ? Checkmark : undefined}
        />
      ))}
    </Select>
  );
}

/** One value out of a short list. */
export const ChoiceDropdown = memo(Dropdown) as typeof Dropdown;
