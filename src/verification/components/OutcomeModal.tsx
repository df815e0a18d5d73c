import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { CenteredScreenModal, TouchableIcon } from "src/generic";
import { useTheme } from "src/kit";
import { useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";

/** A card in the middle of the screen that can always be closed. */
export function OutcomeModal({ dismissible, children }: { dismissible: boolean; children: ReactNode }) {
  const theme = useTheme();
  const navigation = useNavigation();
  return (
    <CenteredScreenModal
      dismissible={dismissible}
      backdropColor={theme["color-black-transparent-500"]}
      style={styles.card}
    >
      <TouchableIcon
        name={Icons.CLOSE}
        width={Dimensions.actionIcon}
        height={Dimensions.actionIcon}
        accessibilityLabel={_("Close")}
        onPress={() => navigation.goBack()}
        style={styles.close}
      />
      {children}
    </CenteredScreenModal>
  );
}

const styles = StyleSheet.create({
  card: { padding: Dimensions.primarySpacing, gap: Dimensions.primarySpacing },
  close: { alignSelf: "flex-end" },
});
