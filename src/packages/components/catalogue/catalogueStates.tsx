import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { _ } from "src/core";
import type { Category } from "src/domain";
import { ContentPlaceholder, HighlightedText, type PlaceholderShape, ScrollArea } from "src/generic";
import { Icon } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { ContactSalesSection } from "../ContactSalesSection";
import { textStyles } from "../textStyles";

const SHAPES: PlaceholderShape[] = [
  ...[16, 130, 244].map((start): PlaceholderShape => [start, 16, 104, 30, 20]),
  ...[0, 300].flatMap((top): PlaceholderShape[] => [
    [16, top + 76, 80, 80, 40],
    [120, top + 80, "50%", 18],
    [120, top + 104, "40%", 18],
    [120, top + 128, "30%", 18],
    [16, top + 180, "75%", 24],
    ...[16, 148, 280].map((start): PlaceholderShape => [start, top + 220, 120, 120]),
  ]),
];

export const PackageSectionsPlaceholder = () => (
  <ContentPlaceholder testID="packageSectionsPlaceholder" shapes={SHAPES} />
);

export const NoPackageOffersSection = memo(function NoPackageOffersSection({
  category,
}: {
  category: Category | null;
}) {
  const paddingBottom = sectionSpacing + useSafeAreaInsets().bottom;
  const text = category
    ? _("No packages available for <em>{0}</em>.", { 0: category.name })
    : _("No packages available for this category.");
  return (
    <ScrollArea bounces={false} contentContainerStyle={[styles.screen, { paddingBottom }]}>
      <View style={styles.message}>
        <Icon name={Icons.EMPTY_STATE_SEARCH} width={screenWidth - 4 * primarySpacing} height={160} />
        <HighlightedText text={text} textProps={{ style: textStyles.centred }} />
      </View>
      <ContactSalesSection />
    </ScrollArea>
  );
});

const { primarySpacing, sectionSpacing, screenWidth } = Dimensions;

const styles = StyleSheet.create({
  screen: { flexGrow: 1 },
  message: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: sectionSpacing,
    padding: 2 * primarySpacing,
  },
});
