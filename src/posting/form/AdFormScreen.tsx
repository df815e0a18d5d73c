import { type RefObject, useRef, useState } from "react";
import { useForm } from "react-hook-form";
import type { ScrollView } from "react-native";
import { useFresh } from "src/api/fresh";
import { _, Resource, useStore } from "src/core";
import { DraftAdUtils, type ExtraFields } from "src/domain";
import {
  BackHeader,
  FormScreen,
  ScrollProvider,
  SectionManagerProvider,
  useIsScrollEnabled,
  useScrollToSection,
} from "src/generic";
import { useSubmitSellForm } from "../hooks";
import { ImagePickerDraggable } from "../photos/ImagePickerDraggable";
import { selectDraftAd } from "../selectors";
import { AdDetailsExtraFields } from "./AdDetailsExtraFields";
import { CategoryPicker } from "./CategoryPicker";
import { AdCommonFields, AdLocationPicker } from "./commonFields";
import { PriceSection, SectionDivider } from "./PriceSection";
import type { SellFormProps } from "./types";

function SellForm({ form, categoryID, isEditForm }: SellFormProps) {
  return (
    <>
      <CategoryPicker categoryID={categoryID} />
      <ImagePickerDraggable form={form} />
      <AdDetailsExtraFields form={form} categoryID={categoryID} isEditForm={isEditForm} />
      <SectionDivider />
      <AdCommonFields form={form} />
      <AdLocationPicker form={form} categoryID={categoryID} isEditForm={isEditForm} />
      <PriceSection form={form} categoryID={categoryID} isEditForm={isEditForm} />
    </>
  );
}

type AdFormScreenProps = Omit<SellFormProps, "form">;

function ScrollingForm({
  scrollRef,
  ...props
}: AdFormScreenProps & { scrollRef: RefObject<ScrollView | null> }) {
  const { getState } = useStore();
  const [defaultValues] = useState(() => DraftAdUtils.mapDraftAdToFormValues(selectDraftAd(getState())));
  const form = useForm<ExtraFields>({ defaultValues, shouldFocusError: false });
  const scrollToSection = useScrollToSection();
  const submitSellForm = useSubmitSellForm();
  // These decide whether the next step asks about the delivery.
  useFresh(Resource.USER_ROLES);
  useFresh(Resource.DELIVERY_CONSTRAINTS);
  const submit = form.handleSubmit(submitSellForm, (errors) => scrollToSection(...Object.keys(errors)));
  return (
    <FormScreen
      header={<BackHeader title={_("Ad details")} />}
      scrollRef={scrollRef}
      scrollEnabled={useIsScrollEnabled()}
      submitButtonText={_("Next")}
      onSubmit={() => void submit()}
    >
      <SellForm form={form} {...props} />
    </FormScreen>
  );
}

/** The ad form, of a new ad and of an edited one alike. Every change goes into the draft at once. */
export function AdFormScreen(props: AdFormScreenProps) {
  const scrollRef = useRef<ScrollView>(null);
  return (
    <SectionManagerProvider scrollRef={scrollRef}>
      <ScrollProvider>
        <ScrollingForm scrollRef={scrollRef} {...props} />
      </ScrollProvider>
    </SectionManagerProvider>
  );
}
