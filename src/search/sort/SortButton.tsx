import { memo } from "react";
import { StyleSheet } from "react-native";
import { _, addTestID } from "src/core";
import { Icon, Text, Touchable, useTheme } from "src/kit";
import { useNavigateToSortScreen } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { EventName, PageSection, PageType, type TrackedEvent, useTrackedCallback } from "src/tracking";

const optionsShown: TrackedEvent = {
  event: EventName.SEARCH_SORT_SHOW_OPTIONS,
  parameters: {
    page_type: PageType.SEARCH_RESULTS,
    page_section: PageSection.HEADER,
    includeCurrentSearchParams: true,
  },
};

export const SortButton = memo(function SortButton() {
  const tintColor = useTheme()["text-basic-color"];
  const open = useTrackedCallback(useNavigateToSortScreen(), optionsShown);
  return (
    <Touchable
      {...addTestID("sortButton")}
      hitSlop={Dimensions.secondarySpacing}
      onPress={open}
      style={styles.button}
    >
      <Text category="s2">{_("Sort By")}</Text>
      <Icon name={Icons.SORTING} style={[styles.icon, { tintColor }]} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  button: { flexDirection: "row", alignItems: "center", gap: Dimensions.elementSpacing },
  icon: { width: Dimensions.iconSecondary, height: Dimensions.iconSecondary },
});
