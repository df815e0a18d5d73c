import { StyleSheet, View } from "react-native";
import { CategoryImage } from "src/categories/refine";
import { _, addTestID, CategoryRefineAction } from "src/core";
import { RowEndButton, TinyDivider } from "src/generic";
import { Text } from "src/kit";
import { useNavigateToParentCategories } from "src/navigation";
import { Dimensions } from "src/theme";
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
          <RowEndButton {...addTestID("changeCategory")} size="medium" onPress={change}>
            {_("Change")}
          </RowEndButton>
        </View>
      </FilterContainer>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: Dimensions.secondarySpacing },
  names: { flex: 1 },
});
