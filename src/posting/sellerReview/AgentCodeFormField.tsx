import { StyleSheet } from "react-native";
import { useSelector } from "src/core";
import { AdExtraFieldsKeys, type CategoryField } from "src/domain";
import { TextFormFieldInput, useCategoryFieldFormField } from "src/generic";
import { Divider } from "src/kit";
import { useIsUserAgent } from "src/session";
import { Dimensions } from "src/theme";
import { useUpdateDraftAdExtraField } from "../hooks";
import { selectFieldForDraftAd } from "../selectors";
import type { SellerDetailsForm } from "./useReviewSellerDetailsForm";

const AGENT_CODE = { attribute: AdExtraFieldsKeys.AGENT_CODE };

function AgentCodeInput({ field, form }: { field: CategoryField; form: SellerDetailsForm }) {
  const binding = useCategoryFieldFormField(field, form);
  const update = useUpdateDraftAdExtraField();
  const change = (code: string) => {
    binding.onChange(code);
    update(field.attribute, code);
  };
  return (
    <>
      <TextFormFieldInput {...binding} label={field.name} onChange={change} style={styles.input} />
      <Divider appearance="tiny" style={styles.divider} />
    </>
  );
}

/** Asks an agent for a code, in the categories that have one. */
export function AgentCodeFormField({ form }: { form: SellerDetailsForm }) {
  const field = useSelector((state) => selectFieldForDraftAd(state, AGENT_CODE));
  return useIsUserAgent() && field ? <AgentCodeInput field={field} form={form} /> : null;
}

const styles = StyleSheet.create({
  input: { marginTop: Dimensions.ternarySpacing },
  divider: { marginBottom: Dimensions.primarySpacing },
});
