import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BottomScreenModal, KeyboardAwareScrollView } from "src/generic";
import { Dimensions } from "src/theme";

interface ReviewModalProps {
  dismissible: boolean;
  /** Stands on the sheet's top edge, also while the rest is scrolled. */
  closeButton?: ReactNode;
  children: ReactNode;
}

/** The sheet of the review prompts. */
export function ReviewModal({ dismissible, closeButton, children }: ReviewModalProps) {
  const { top } = useSafeAreaInsets();
  return (
    <BottomScreenModal
      dismissible={dismissible}
      style={{ paddingTop: top + Dimensions.sectionSpacing }}
      contentStyle={styles.sheet}
    >
      <KeyboardAwareScrollView bounces={false} contentContainerStyle={styles.content}>
        {children}
      </KeyboardAwareScrollView>
      {closeButton}
    </BottomScreenModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: "stretch" },
  content: {
    gap: Dimensions.sectionSpacing,
    paddingTop: 2 * Dimensions.primarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
});
