import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID } from "src/core";
import { CategoryUtils } from "src/domain";
import { renderArrowRight, SectionHeader, useCoveredHeight } from "src/generic";
import { SectionList } from "src/generic/scroll";
import { ListItem, Text, useTheme } from "src/kit";
import { Dimensions, useAdjustedSize } from "src/theme";
import { useCategoriesListSections } from "../hooks";
import type { CategoryRow } from "../types";
import { CategoryImage } from "./CategoryImage";

interface CategoryListItemProps {
  category: CategoryRow;
  onPress: (category: CategoryRow) => void;
}

function Title({ category: { isSeeAllOption, displayName, slug, count } }: { category: CategoryRow }) {
  return isSeeAllOption ? (
    <Text category="s1" status="info-primary" numberOfLines={2} {...addTestID(`see-all-${slug}`)}>
      {_("See all in {0}", { 0: displayName })}
    </Text>
  ) : (
    <Text category="p1" numberOfLines={2} {...addTestID(`categoryName-${slug}`)}>
      {count ? `${displayName} (${count})` : displayName}
    </Text>
  );
}

export const CategoryListItem = memo(function CategoryListItem({ category, onPress }: CategoryListItemProps) {
  const { isSeeAllOption, slug } = category;
  const hasImage = !isSeeAllOption && CategoryUtils.shouldShowMainIcon(category);
  return (
    <ListItem
      onPress={() => onPress(category)}
      title={() => <Title category={category} />}
      accessoryLeft={
        hasImage
          ? () => (
              <View style={styles.image}>
                <CategoryImage slug={slug} />
              </View>
            )
          : undefined
      }
      accessoryRight={!isSeeAllOption && CategoryUtils.hasChildren(category) ? renderArrowRight : undefined}
      style={hasImage && styles.withImage}
    />
  );
});

interface CategoriesListProps extends Pick<CategoryListItemProps, "onPress"> {
  categories: readonly CategoryRow[];
}

const SECTION_FONT_SIZE = 14;
/** More than any level has, so that a level is drawn at once. */
const ROWS_AT_ONCE = 30;

export function CategoriesList({ categories, onPress }: CategoriesListProps) {
  const sections = useCategoriesListSections(categories);
  const backgroundColor = useTheme()["background-basic-color-1"];
  const fontSize = useAdjustedSize(SECTION_FONT_SIZE);
  const paddingBottom = useCoveredHeight() + Dimensions.primarySpacing;
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ externalID }) => externalID}
      renderItem={({ item }) => <CategoryListItem category={item} onPress={onPress} />}
      renderSectionHeader={({ section }) =>
        sections.length > 1 ? (
          <SectionHeader title={section.title} style={{ backgroundColor, fontSize }} />
        ) : null
      }
      initialNumToRender={ROWS_AT_ONCE}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom }}
    />
  );
}

const styles = StyleSheet.create({
  image: { marginEnd: Dimensions.primarySpacing },
  withImage: { paddingVertical: Dimensions.ternarySpacing },
});
