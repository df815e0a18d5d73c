import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { BottomScreenModal } from "src/generic";
import { Dimensions } from "src/theme";

interface ReviewModalProps {
  dismissible: boolean;
  children: ReactNode;
}

/** The sheet of the review prompts. */
export const ReviewModal = ({ dismissible, children }: ReviewModalProps) => (
  <BottomScreenModal dismissible={dismissible} contentStyle={styles.content}>
    {children}
  </BottomScreenModal>
);

const styles = StyleSheet.create({
  content: {
    alignItems: "stretch",
    gap: Dimensions.sectionSpacing,
    paddingTop: 2 * Dimensions.primarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
  },
});
