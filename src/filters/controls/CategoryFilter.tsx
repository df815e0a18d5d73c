import { StyleSheet, View } from "react-native";
import { CategoryImage } from "src/categories/refine";
import { _, addTestID, CategoryRefineAction } from "src/core";
import { TinyDivider } from "src/generic";
import { Button, Text } from "src/kit";
import { useNavigateToParentCategories } from "src/navigation";
import { commonStyles, Dimensions } from "src/theme";
import { PageSection, PageType } from "src/tracking";
import { FilterContainer } from "../components/FilterContainer";
import { useActiveCategoryHierarchy } from "../state";

const tracking = { page_type: PageType.SEARCH_RESULTS, page_section: PageSection.FILTERS };

export function CategoryFilter() {
  const [top, ...below] = useActiveCategoryHierarchy();
  const change = useNavigateToParentCategories(CategoryRefineAction.REFINE_AND_GO_BACK, tracking);
  return (
    <>
      <TinyDivider />
      <FilterContainer title={_("Category")}>
        <View style={styles.row}>
          <CategoryImage slug={top?.slug} />
          <View style={styles.names}>
            <Text category="s2" {...addTestID("category")}>
              {top?.displayName ?? _("Any")}
            </Text>
            {below.length > 0 && (
              <Text category="p2" appearance="hint" {...addTestID("subcategory")}>
                {below.map(({ displayName }) => displayName).join("/")}
              </Text>
            )}
          </View>
          <Button
            {...addTestID("changeCategory")}
            appearance="ghost"
            size="medium"
            onPress={change}
            style={commonStyles.textAtMargin}
          >
            {_("Change")}
          </Button>
        </View>
      </FilterContainer>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  names: { flex: 1 },
});
