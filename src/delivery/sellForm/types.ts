import type { CategoryFieldValueType, DraftDeliveryInformation } from "src/domain";
import type { FormStore } from "src/generic";
import type { AddressFormValues } from "../components/ChooseDeliveryAddress";

export interface DeliveryFormValues extends DraftDeliveryInformation, AddressFormValues {
  termsAcceptance?: boolean;
}

export interface DeliveryFormProps {
  form: FormStore<DeliveryFormValues>;
}

/** One measure of the parcel. */
export interface DeliveryFieldDescriptor {
  /** Its name in the form and in the draft. */
  attribute: "weight" | "length" | "height" | "width";
  label: string;
  testID: string;
  minValue: number | null;
  maxValue: number | null;
  valueType: CategoryFieldValueType;
}
