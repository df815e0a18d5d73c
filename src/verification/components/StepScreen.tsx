import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { BackHeader, CircularProgressBar, KeyboardAwareScrollView, Screen } from "src/generic";
import { Dimensions } from "src/theme";

const TOTAL_STEPS = 4;

interface HeaderProps {
  title: string;
  /** Counted from 1. */
  step: number;
}

export const UserVerificationHeader = ({ title, step, totalSteps }: HeaderProps & { totalSteps: number }) => (
  <BackHeader
    title={title}
    accessoryRight={() => (
      <CircularProgressBar status="primary" size={44} completedSteps={step} totalSteps={totalSteps} />
    )}
  />
);

/** A scrolling column under the header that counts the steps. */
export const StepScreen = ({
  children,
  footer,
  ...header
}: HeaderProps & { children: ReactNode; footer?: ReactNode }) => (
  <Screen header={<UserVerificationHeader {...header} totalSteps={TOTAL_STEPS} />}>
    {/* With its buttons in a footer, the column itself must take the focus to be scrolled by keys. */}
    <KeyboardAwareScrollView tabIndex={footer ? 0 : undefined} contentContainerStyle={styles.column}>
      {children}
    </KeyboardAwareScrollView>
    {footer}
  </Screen>
);

const styles = StyleSheet.create({
  column: { padding: Dimensions.primarySpacing, gap: Dimensions.primarySpacing },
});
