import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { FormStore } from "src/generic/forms";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";
import { createScreenTrackingEvent, EventName, PageType, useTrackEventOnce } from "src/tracking";
import type { ProfileFormValues } from "./values";

export interface SectionProps {
  form: FormStore<ProfileFormValues>;
  disabled?: boolean;
}

const editEvent = createScreenTrackingEvent(PageType.MY_PROFILE, EventName.USER_EDIT_PROFILE);

/** For the `onBlur` of a section's inputs; counts once while the section is shown. */
export function useTrackEditing(): () => void {
  const track = useTrackEventOnce(editEvent);
  return () => track();
}

export function EditProfileSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text category="h5" role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: Dimensions.primarySpacing, gap: Dimensions.ternarySpacing },
  title: { marginBottom: Dimensions.ternarySpacing },
});
