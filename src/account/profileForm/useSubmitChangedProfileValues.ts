import type { FieldValues, Path } from "react-hook-form";
import { EMPTY_OBJECT } from "src/core";
import type { FormStore } from "src/generic/forms";
import {
  createScreenTrackingEvent,
  EventName,
  type EventParameters,
  EventParamName,
  PageSection,
  PageType,
  useTrackEvent,
} from "src/tracking";
import { type SubmitReason, useSubmitProfile } from "../profile/actions";

/** Its value says whether the changes were saved or discarded. */
export const profileChangesEvent = createScreenTrackingEvent(
  PageType.MY_PROFILE,
  EventName.USER_SAVE_PROFILE_CHANGES,
  PageSection.BODY,
  {
    name: EventParamName.PROFILE_CHANGES,
  },
);

/** Submits the touched fields of a valid form. A verification goes on without any. */
export function useSubmitChangedProfileValues<Values extends FieldValues>(
  form: FormStore<Values>,
  reason: SubmitReason = "userInitiated",
  trackingParams: EventParameters = EMPTY_OBJECT,
): () => Promise<void> {
  const submitProfile = useSubmitProfile();
  const track = useTrackEvent(profileChangesEvent);
  return form.handleSubmit((values) => {
    const touched = Object.entries(values).filter(
      ([name]) => form.getFieldState(name as Path<Values>).isTouched,
    );
    if (touched.length > 0 || reason === "userVerification") {
      submitProfile(Object.fromEntries(touched), reason);
      track({ value: "save", ...trackingParams });
    }
  });
}
