import { memo } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useBrandName } from "src/api/settings";
import { _ } from "src/core";
import { Text, useTheme } from "src/kit";
import { useUserProfile } from "src/session";
import { Dimensions } from "src/theme";

interface ProfileProgress {
  steps: number;
  completedSteps: number;
}

/** Counts what others get to know of the user. */
function useProfileProgress(): ProfileProgress {
  const { name, profilePictureID, description, phoneNumber, email } = useUserProfile() ?? {};
  const steps = [name, profilePictureID, description, phoneNumber, email];
  return { steps: steps.length, completedSteps: steps.filter(Boolean).length };
}

const COMPLETE = "#2CB270";
const UNDER_WAY = "#F1DD3C";
const HARDLY_BEGUN = "#FF2800";

const getColour = (ratio: number) => (ratio === 1 ? COMPLETE : ratio > 0.3 ? UNDER_WAY : HARDLY_BEGUN);

function ProfileProgressBar({
  steps,
  completedSteps,
  style,
}: ProfileProgress & { style?: StyleProp<ViewStyle> }) {
  const open = useTheme()["background-basic-color-3"];
  if (steps < 1 || completedSteps < 0 || completedSteps > steps) {
    return null;
  }
  const done = getColour(completedSteps / steps);
  return (
    <View style={[styles.bar, style]}>
      {Array.from({ length: steps }, (_unused, step) => step).map((step) => (
        <View
          key={`profileProgress-step${step}`}
          style={[styles.segment, { backgroundColor: step < completedSteps ? done : open }]}
        />
      ))}
    </View>
  );
}

export const ProfileProgressSection = memo(function ProfileProgressSection() {
  const brandName = useBrandName();
  const progress = useProfileProgress();
  return (
    <View style={styles.section}>
      <Text category="h5" role="heading">
        {_("{0} steps left", { 0: progress.steps - progress.completedSteps })}
      </Text>
      <ProfileProgressBar {...progress} style={styles.betweenTexts} />
      <Text category="p2" appearance="hint">
        {_(
          "{brandName} is built on trust. Help other people get to know you. Tell them about the things you like.",
          { brandName },
        )}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  section: { paddingHorizontal: Dimensions.primarySpacing, paddingBottom: Dimensions.ternarySpacing },
  betweenTexts: { marginVertical: Dimensions.ternarySpacing },
  bar: { flexDirection: "row", gap: Dimensions.elementSpacing },
  segment: { flex: 1, height: Dimensions.secondarySpacing },
});
