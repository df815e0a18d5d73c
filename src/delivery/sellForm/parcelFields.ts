import { useEnableDeliveryProductDimensions } from "src/api/settings";
import { _, useSelector } from "src/core";
import { CategoryFieldValueType } from "src/domain";
import { useCategoryFieldFormField } from "src/generic";
import { useDraftAdDeliveryInformation, useUpdateDraftAdDeliveryInformation } from "src/posting";
import { selectDeliveryConstraints } from "../constraints";
import type { DeliveryFieldDescriptor, DeliveryFormProps } from "./types";

const MEASURES = { weight: "Weight", length: "Length", height: "Height", width: "Width" } as const;

/** The measures that the edition asks for, with the limits of the delivery service. */
export function useDeliveryFormFields(): DeliveryFieldDescriptor[] {
  const constraints = useSelector(selectDeliveryConstraints);
  const asksForDimensions = useEnableDeliveryProductDimensions();
  const describe = (attribute: keyof typeof MEASURES, label: string): DeliveryFieldDescriptor => ({
    attribute,
    label,
    testID: `draftAd${MEASURES[attribute]}Input`,
    minValue: constraints?.[`min${MEASURES[attribute]}`] ?? null,
    maxValue: constraints?.[`max${MEASURES[attribute]}`] ?? null,
    valueType: attribute === "weight" ? CategoryFieldValueType.FLOAT : CategoryFieldValueType.INTEGER,
  });
  const weight = describe("weight", _("Weight (kg) *"));
  return asksForDimensions
    ? [
        weight,
        describe("length", _("Length (cm) *")),
        describe("height", _("Height (cm) *")),
        describe("width", _("Width (cm) *")),
      ]
    : [weight];
}

/** A measure is judged like a mandatory number of a category. */
export const useDeliveryFormField = (form: DeliveryFormProps["form"], field: DeliveryFieldDescriptor) =>
  useCategoryFieldFormField({ ...field, isMandatory: true, minLength: null, maxLength: null }, form);

/** Takes off the draft what the delivery service would refuse: where the seller delivers, no field shows it. */
export function useDropRefusedMeasures() {
  const fields = useDeliveryFormFields();
  const information = useDraftAdDeliveryInformation();
  const update = useUpdateDraftAdDeliveryInformation();
  return () => {
    for (const { attribute, minValue, maxValue } of fields) {
      const value = Number(information?.[attribute]);
      if (value < (minValue ?? 0) || value > (maxValue || Number.POSITIVE_INFINITY)) {
        update(attribute, null);
      }
    }
  };
}
