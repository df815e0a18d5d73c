import { StyleSheet, View } from "react-native";
import { _ } from "src/core";
import { Text, Touchable } from "src/kit";
import { Dimensions } from "src/theme";

interface SectionHeaderProps {
  title: string;
  subtitle?: string;
  seeMore?: () => void;
}

export const SectionHeader = ({ title, subtitle, seeMore }: SectionHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.row}>
      <Text category="h5" role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {seeMore && (
        <Touchable onPress={seeMore} hitSlop={Dimensions.secondarySpacing}>
          <Text category="s1" status="primary">
            {_("see more")}
          </Text>
        </Touchable>
      )}
    </View>
    {subtitle && (
      <Text category="p1" appearance="hint">
        {subtitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: Dimensions.primarySpacing, paddingBottom: Dimensions.secondarySpacing },
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  title: { flex: 1 },
});
