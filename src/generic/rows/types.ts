import type { ChoiceType } from "src/domain";

export type ChoiceValue = string | number | null;

/** One entry that a list, a drop-down or a row of chips offers. */
export interface Choice<Value = ChoiceValue> {
  /** In the user's language, and unique within one list. */
  label: string;
  /** Null for "Any" and for headings. */
  value: Value;
  key?: string;
  id?: number;
  displayPriority?: number | null;
  choiceType?: ChoiceType;
  /** In English and in any language alike; some name an icon. */
  slug?: string | null;
}
