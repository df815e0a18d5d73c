import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { _, addTestID, LocationRefineAction } from "src/core";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { useNavigateToLocationFilters } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { PageSection, PageType } from "src/tracking";
import { useLocationName } from "../../hooks";

const trackingParams = { page_type: PageType.HOME, page_section: PageSection.HEADER };

/** Names the place that the home page shows ads of, and opens the picker. */
export function LocationBar({ style }: { style?: StyleProp<ViewStyle> }) {
  const name = useLocationName() ?? "";
  const icon = [styles.icon, { tintColor: useTheme()["text-basic-color"] }];
  const openPicker = useNavigateToLocationFilters({
    refineAction: LocationRefineAction.REFINE_AND_GO_TO_EXPLORE,
    defaultValue: name,
    trackingParams,
  });
  return (
    <Touchable {...addTestID("locationBar")} onPress={() => openPicker()} style={[styles.bar, style]}>
      <Icon name={Icons.LOCATION_PIN} style={icon} />
      <Text category="s1" numberOfLines={1} style={styles.name}>
        {name || _("Choose location")}
      </Text>
      <Icon name={Icons.ARROW_DOWN} style={icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing, minHeight: 44 },
  icon: { width: Dimensions.iconSecondary, height: Dimensions.iconSecondary },
  name: { flexShrink: 1 },
});
