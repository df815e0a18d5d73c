import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { addTestID, Boundaries } from "src/core";
import { KeyboardAwareScrollView, Screen, TOP_EDGE } from "src/generic";
import { Text } from "src/kit";
import { useLeaveSearchScreenAction } from "src/listing/hooks";
import { Dimensions } from "src/theme";
import type { VerticalEntry } from "../types";
import { VerticalsHeader } from "../verticals/VerticalsHeader";

interface Titles {
  title: string;
  subtitle: string;
}

const PropertiesTitle = ({ title, subtitle }: Titles) => (
  <View style={styles.titles}>
    <Text category="h3" role="heading" {...addTestID("verticalsLandingHeaderTitle")}>
      {title}
    </Text>
    <Text category="p2" appearance="hint" {...addTestID("verticalsLandingHeaderSubtitle")}>
      {subtitle}
    </Text>
  </View>
);

interface ContainerProps extends Titles {
  headerEntries: readonly VerticalEntry[];
  children: ReactNode;
}

export function PropertyVerticalHomeContainer({ headerEntries, children, ...titles }: ContainerProps) {
  useLeaveSearchScreenAction();
  return (
    <Screen edges={TOP_EDGE}>
      <VerticalsHeader extraEntries={headerEntries} />
      <KeyboardAwareScrollView contentContainerStyle={styles.content}>
        <PropertiesTitle {...titles} />
        <Boundaries>{children}</Boundaries>
      </KeyboardAwareScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: {
    gap: Dimensions.sectionSpacing,
    paddingTop: Dimensions.secondarySpacing,
    paddingBottom: 2 * Dimensions.sectionSpacing,
  },
  titles: { gap: Dimensions.elementSpacing, paddingHorizontal: Dimensions.primarySpacing },
});
