import { StyleSheet, View, type ViewProps } from "react-native";
import { addTestID } from "src/core";
import { Icon, Subject, Text, Touchable, useTheme } from "src/kit";
import { Dimensions, Icons } from "src/theme";

/** The frame of every part of the ad's page. */
export function Section({ title, children, style, ...view }: ViewProps & { title?: string }) {
  const theme = useTheme();
  return (
    <View {...view} style={[styles.section, { borderTopColor: theme.grey_02 }, style]}>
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
  const theme = useTheme();
  const { iconTernary, secondarySpacing } = Dimensions;
  return (
    <Touchable
      accessibilityLabel={label}
      onPress={onPress}
      activeOpacity={1}
      hitSlop={secondarySpacing}
      style={styles.expand}
    >
      <Text category="s2" status="info-primary" {...addTestID(testID)}>
        {label}
      </Text>
      <Icon
        name={Icons.CHEVRON_RIGHT}
        width={iconTernary}
        height={iconTernary}
        fill={theme["color-info-primary"]}
      />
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
  expand: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: Dimensions.elementSpacing,
    marginTop: Dimensions.sectionSpacing,
  },
});
