import { useCallback } from "react";
import { ReviewCommunicationSettings, ReviewSellerName, ShortNumberSection } from "src/account/sellerDetails";
import { useIsKnown, useIsRunning } from "src/api";
import { useFresh } from "src/api/fresh";
import { _, Resource, useGetOTPTimerSeconds, useShouldBlockOTPSend } from "src/core";
import { AdContactInfoRole, hasRole } from "src/domain";
import { FormScreen, useHasBeenSeen, useNameFormField } from "src/generic";
import { keyboard } from "src/platform/keyboard";
import { useUserAgencyShortNumber } from "src/protool/userAgencies";
import { ReviewSellerDetailsHeader } from "../components/titledHeaders";
import { useWhenHidden } from "../form/draftBinding";
import {
  useDraftAdValue,
  useHasOwnContactRoles,
  useIsCreatingDraftAdResource,
  useUpdateDraftAdKey,
  useUpsertAd,
} from "../hooks";
import { AgentCodeFormField } from "../sellerReview/AgentCodeFormField";
import { PhoneBlock } from "../sellerReview/PhoneBlock";
import {
  type SellerDetailsForm,
  useReviewSellerDetailsForm,
} from "../sellerReview/useReviewSellerDetailsForm";

function NameField({ form }: { form: SellerDetailsForm }) {
  const binding = useNameFormField(form, "name");
  const update = useUpdateDraftAdKey();
  const change = (name: string) => {
    binding.onChange(name);
    update("contactInfo.name", name);
  };
  return <ReviewSellerName {...binding} onChange={change} />;
}

/** Whether the ad names a number of its own, not the agency's. */
function useShowsPhoneBlock({ formState }: SellerDetailsForm): boolean {
  const wantsHotline = hasRole(useDraftAdValue("contactInfo"), AdContactInfoRole.SHORT_NUMBER);
  const hotline = useUserAgencyShortNumber();
  const isShown = !(wantsHotline && hotline);
  const update = useUpdateDraftAdKey();
  const initialNumber = formState.defaultValues?.phoneNumber ?? "";
  // The block comes back with the number that it began with, so nothing else may be published meanwhile.
  const restore = useCallback(() => update("contactInfo.mobile", initialNumber), [update, initialNumber]);
  useWhenHidden(isShown, restore);
  return isShown;
}

/** Whether the details have been in view, with ways of contact that were chosen or that the account allows now. */
function useHasSeenDetails(): boolean {
  const hasHadTime = useHasBeenSeen("details");
  useFresh(Resource.USER_SETTINGS);
  const areSettingsKnown = useIsKnown(Resource.USER_SETTINGS);
  const areSettingsCurrent = !useIsRunning(Resource.USER_SETTINGS) && areSettingsKnown;
  return (useHasOwnContactRoles() || areSettingsCurrent) && hasHadTime;
}

export default function ReviewSellerDetailsScreen() {
  const form = useReviewSellerDetailsForm();
  const upsertAd = useUpsertAd();
  const isPublishing = useIsCreatingDraftAdResource();
  const isWaitingForCode = useShouldBlockOTPSend();
  const seconds = useGetOTPTimerSeconds();
  const showsPhoneBlock = useShowsPhoneBlock(form);
  const hasSeenDetails = useHasSeenDetails();
  const submit = form.handleSubmit(() => {
    keyboard.dismiss();
    upsertAd();
  });
  return (
    <FormScreen
      header={<ReviewSellerDetailsHeader />}
      submitButtonText={isWaitingForCode ? _("Try again in {seconds} seconds", { seconds }) : _("Post Now")}
      disabled={!hasSeenDetails || !form.formState.isValid || isPublishing || isWaitingForCode}
      onSubmit={() => void submit()}
    >
      <NameField form={form} />
      <AgentCodeFormField form={form} />
      {showsPhoneBlock && <PhoneBlock form={form} />}
      <ShortNumberSection />
      <ReviewCommunicationSettings />
    </FormScreen>
  );
}
