import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID, useSelector } from "src/core";
import { TouchableIcon } from "src/generic";
import { type AccessoryProps, Icon, ListItem, Text, useTheme } from "src/kit";
import { useNavigateToQuickFilters } from "src/navigation";
import { useRefinedSearch } from "src/search";
import { selectSearchKeyword } from "src/search/engine";
import { Dimensions, Icons } from "src/theme";

const { iconSecondary, secondarySpacing } = Dimensions;

const SearchIcon = ({ style }: AccessoryProps) => <Icon name={Icons.SEARCH_OUTLINE} style={style} />;

/** Shows the searched text and opens the screen on which one types it. */
export function AdsSearchBar({ style }: { style?: StyleProp<ViewStyle> }) {
  const theme = useTheme();
  const query = useSelector(selectSearchKeyword);
  const openQuickSearch = useNavigateToQuickFilters();
  const refine = useRefinedSearch();
  return (
    <View style={[styles.bar, style]}>
      <ListItem
        appearance="searchBar"
        accessoryLeft={SearchIcon}
        title={() => (
          <Text category="p2" appearance={query ? "default" : "hint"} numberOfLines={1}>
            {query ?? _("What are you looking for?")}
          </Text>
        )}
        onPress={() => openQuickSearch()}
        style={query ? styles.besideCross : undefined}
        {...addTestID("adsSearchBar")}
      />
      {query && (
        <TouchableIcon
          name={Icons.CLOSE_1}
          width={iconSecondary}
          height={iconSecondary}
          fill={theme["text-basic-color"]}
          accessibilityLabel={_("Clear search")}
          onPress={() => refine({ page: 1, freeTextQuery: null })}
          style={styles.cross}
          {...addTestID("clearSearch")}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { justifyContent: "center" },
  besideCross: { paddingEnd: iconSecondary + 2 * secondarySpacing },
  cross: { position: "absolute", end: secondarySpacing },
});
