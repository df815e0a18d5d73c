import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BottomScreenModal, HeaderCloseButton } from "src/generic";
import { Text } from "src/kit";
import { Dimensions } from "src/theme";

interface SectionSheetProps {
  title: string;
  children: ReactNode;
  disableKeyboardAvoidingView?: boolean;
}

/** The tall sheet that shows a section of the ad's page in full. */
export const SectionSheet = ({ title, children, ...modal }: SectionSheetProps) => (
  <BottomScreenModal {...modal} contentStyle={styles.sheet}>
    <View style={styles.header}>
      <Text category="h6" role="heading" style={styles.title}>
        {title}
      </Text>
      <HeaderCloseButton />
    </View>
    {children}
  </BottomScreenModal>
);

const { screenHeight, sectionSpacing, primarySpacing } = Dimensions;

const styles = StyleSheet.create({
  sheet: {
    height: screenHeight - 2 * sectionSpacing,
    alignItems: "stretch",
    borderTopStartRadius: 2 * primarySpacing,
    borderTopEndRadius: 2 * primarySpacing,
    paddingTop: sectionSpacing,
    paddingHorizontal: primarySpacing,
  },
  header: { flexDirection: "row", alignItems: "center", marginBottom: primarySpacing },
  title: { flex: 1 },
});
