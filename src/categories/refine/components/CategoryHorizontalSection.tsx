import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { _, addTestID, CategoryRefineAction, EMPTY_ARRAY, withSubject } from "src/core";
import type { Category } from "src/domain";
import { HorizontalFlatList } from "src/generic";
import { Text, type TextAppearance, type TextCategory, type TextStatus, Touchable, useTheme } from "src/kit";
import { useNavigateToParentCategories } from "src/navigation";
import { Dimensions, useAdjustedWidth } from "src/theme";
import {
  EventName,
  PageSection,
  PageType,
  selectPopularCategoriesIds,
  type TrackedEvent,
  useTrackedCallback,
} from "src/tracking";
import { useSortedCategories } from "../../hooks";
import { useRefineCategory } from "../hooks";
import { CategoryImage } from "./CategoryImage";

interface HeaderProps {
  title?: string;
  titleTextCategory?: TextCategory;
  seeAllTextAppearance?: TextAppearance;
  seeAllTextStatus?: TextStatus;
}

const { REFINE_AND_GO_TO_SEARCH } = CategoryRefineAction;
const inBody = { page_type: PageType.HOME, page_section: PageSection.BODY };
const inRow = { page_type: PageType.HOME, page_section: PageSection.BROWSE_CATEGORY };

const seeAllPressed: TrackedEvent = {
  event: EventName.CATEGORIES_SEE_ALL_CLICK,
  parameters: inBody,
  selectors: { popular_categories: selectPopularCategoriesIds },
};

function Header({
  title,
  titleTextCategory = "s1",
  seeAllTextAppearance,
  seeAllTextStatus = "info",
}: HeaderProps) {
  const heading = title ?? _("Browse Categories");
  const openTree = useNavigateToParentCategories(REFINE_AND_GO_TO_SEARCH, inBody, false);
  return (
    <View style={styles.header}>
      <Text
        category={titleTextCategory}
        role="heading"
        style={styles.title}
        {...addTestID("browseCategoriesLabel")}
      >
        {heading}
      </Text>
      <Touchable
        accessibilityLabel={withSubject(_("See all"), heading)}
        onPress={useTrackedCallback(openTree, seeAllPressed)}
        hitSlop={Dimensions.secondarySpacing}
      >
        <Text
          category="s2"
          appearance={seeAllTextAppearance}
          status={seeAllTextStatus}
          {...addTestID("seeAllCategoriesLabel")}
        >
          {_("See all")}
        </Text>
      </Touchable>
    </View>
  );
}

interface CategorySectionEntryProps {
  category: Category;
  onCategorySelect: (category: Category) => void;
  style?: StyleProp<ViewStyle>;
}

const useEntryWidth = () => useAdjustedWidth(72);

export const CategorySectionEntry = ({ category, onCategorySelect, style }: CategorySectionEntryProps) => (
  <Touchable
    focusInside
    onPress={() => onCategorySelect(category)}
    style={[styles.entry, { width: useEntryWidth() }, style]}
  >
    <CategoryImage slug={category.slug} testID={`categoryIcon-${category.id}`} />
    <Text category="c1" numberOfLines={2} style={styles.name} {...addTestID(`categoryName-${category.slug}`)}>
      {category.displayName}
    </Text>
  </Touchable>
);

interface CategoryHorizontalSectionProps extends HeaderProps {
  /** Stand in front of the tree's own. */
  extraCategories?: readonly Category[];
  style?: StyleProp<ViewStyle>;
}

/** The top-level categories side by side, with a way to all of them. */
export function CategoryHorizontalSection({
  extraCategories = EMPTY_ARRAY,
  style,
  ...header
}: CategoryHorizontalSectionProps) {
  const theme = useTheme();
  const refineCategory = useRefineCategory();
  const pick = (category: Category) =>
    refineCategory({
      type: REFINE_AND_GO_TO_SEARCH,
      category,
      hideTopLevel: false,
      trackingParameters: inRow,
    });
  const extras = extraCategories.length > 0 && (
    <View style={styles.extras}>
      {extraCategories.map((category) => (
        <CategorySectionEntry key={category.externalID} category={category} onCategorySelect={pick} />
      ))}
      <View style={[styles.divider, { backgroundColor: theme["border-basic-color-4"] }]} />
    </View>
  );
  return (
    <View style={style}>
      <Header {...header} />
      <HorizontalFlatList
        data={useSortedCategories()}
        keyExtractor={({ externalID }) => externalID}
        renderItem={({ item }) => <CategorySectionEntry category={item} onCategorySelect={pick} />}
        cellWidth={useEntryWidth()}
        initialNumToRender={6}
        ListHeaderComponent={extras || undefined}
        contentContainerStyle={styles.row}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: Dimensions.primarySpacing,
    paddingBottom: Dimensions.secondarySpacing,
  },
  title: { flex: 1 },
  row: { paddingHorizontal: Dimensions.ternarySpacing },
  extras: { flexDirection: "row" },
  divider: { width: 1, height: 2 * Dimensions.iconPrimary, marginHorizontal: Dimensions.elementSpacing },
  entry: { alignItems: "center", gap: Dimensions.elementSpacing, paddingHorizontal: 2 },
  name: { textAlign: "center" },
});
