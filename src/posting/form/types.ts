import type { CategoryField, ExtraFields } from "src/domain";
import type { FormStore } from "src/generic";

/** Only judges the values; what is published is the draft. */
export type AdForm = FormStore<ExtraFields>;

export interface FieldProps {
  field: CategoryField;
  form: AdForm;
  disabled?: boolean;
}

export interface SellFormProps {
  form: AdForm;
  categoryID: number | null;
  isEditForm: boolean;
}
