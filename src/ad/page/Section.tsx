import { StyleSheet, View, type ViewProps } from "react-native";
import { ForwardLabel } from "src/generic";
import { Subject, Text, Touchable, useTheme } from "src/kit";
import { Dimensions } from "src/theme";

/** The frame of every part of the ad's page. */
export function Section({ title, children, style, ...view }: ViewProps & { title?: string }) {
  const theme = useTheme();
  return (
    // TalkBack would read all that a part holds in one go.
    <View
      {...view}
      importantForAccessibility="no"
      style={[styles.section, { borderTopColor: theme.grey_02 }, style]}
    >
      {title ? (
        <Text category="s1" role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <Subject value={title}>{children}</Subject>
    </View>
  );
}

interface SectionExpandButtonProps {
  label: string;
  testID: string;
  onPress: () => void;
}

/** Opens what a section has no room for. */
export function SectionExpandButton({ label, testID, onPress }: SectionExpandButtonProps) {
  return (
    <Touchable
      accessibilityLabel={label}
      onPress={onPress}
      activeOpacity={1}
      hitSlop={Dimensions.secondarySpacing}
      style={styles.expand}
    >
      <ForwardLabel text={label} testID={testID} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: {
    paddingTop: Dimensions.sectionSpacing,
    paddingBottom: Dimensions.sectionSpacing,
    marginHorizontal: Dimensions.primarySpacing,
    borderTopWidth: 1,
  },
  title: { marginBottom: Dimensions.primarySpacing },
  expand: { alignSelf: "flex-start", marginTop: Dimensions.sectionSpacing },
});
