import { useEffect } from "react";
import { _ } from "src/core";
import { AdExtraFieldsKeys } from "src/domain";
import { type FormStore, useDefaultForm } from "src/generic";
import { useSessionFieldsValidation } from "src/login";
import { SessionErrorKey } from "src/session/constants";
import { useDraftAdExtraFieldValue, useDraftAdValue } from "../hooks";

type SellerDetails = { name: string; phoneNumber: string; agent_code: string };

export type SellerDetailsForm = FormStore<SellerDetails>;

export function useReviewSellerDetailsForm(): SellerDetailsForm {
  const contactInfo = useDraftAdValue("contactInfo");
  const agentCode = useDraftAdExtraFieldValue(AdExtraFieldsKeys.AGENT_CODE);
  const { form } = useDefaultForm<SellerDetails>({
    name: contactInfo?.name ?? "",
    phoneNumber: contactInfo?.mobile ?? "",
    agent_code: String(agentCode ?? ""),
  });
  // An account may lack what an ad needs, and "Post Now" waits for it: the fields say so from the start.
  const { trigger } = form;
  useEffect(() => void trigger(), [trigger]);
  const notValid = { phoneNumber: _("This phone number is not valid.") };
  useSessionFieldsValidation(form, {
    [SessionErrorKey.VALIDATION_ERROR]: notValid,
    [SessionErrorKey.INPUT]: notValid,
    [SessionErrorKey.ALREADY_IN_USE]: { phoneNumber: _("This phone number is already in use.") },
  });
  return form;
}
