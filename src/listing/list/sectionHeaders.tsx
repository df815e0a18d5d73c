import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { _, addTestID, BRANDING, useStore } from "src/core";
import { AdProduct } from "src/domain";
import { ForwardLabel } from "src/generic";
import { Text, Touchable } from "src/kit";
import { useNavigateToCustomSearchedAds } from "src/navigation";
import { type SortOption, selectCurrentSearchParams } from "src/search/engine";
import { createRandomEliteSort, createRandomFeaturedSort } from "src/search/slots";
import { Dimensions, useAdjustedSize } from "src/theme";

const HEIGHT = 48;
const { ternarySpacing, primarySpacing, elementSpacing } = Dimensions;

export function ProductSectionHeader({ title, onPress }: { title: string; onPress?: () => void }) {
  return (
    <View style={[styles.header, { height: useAdjustedSize(HEIGHT) }]}>
      <Text category="s1" role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {onPress && (
        <Touchable
          activeOpacity={0.5}
          aria-label={`${_("View all")}: ${title}`}
          onPress={onPress}
          style={styles.viewAll}
          {...addTestID("viewAll")}
        >
          <ForwardLabel text={_("View all")} />
        </Touchable>
      )}
    </View>
  );
}

function PaidSectionHeader({
  title,
  product,
  createSort,
}: {
  title: string;
  product: AdProduct;
  createSort: () => SortOption;
}) {
  const store = useStore();
  const open = useNavigateToCustomSearchedAds();
  const viewAll = () =>
    open(
      { ...selectCurrentSearchParams(store.getState()), product },
      { hitsPerPage: BRANDING.hitsPerPage, sort: createSort() },
      title,
    );
  return <ProductSectionHeader title={title} onPress={viewAll} />;
}

export const EliteAdsSectionHeader = memo(function EliteAdsSectionHeader() {
  return (
    <PaidSectionHeader title={_("Elite Ads")} product={AdProduct.ELITE} createSort={createRandomEliteSort} />
  );
});

export const FeaturedAdsSectionHeader = memo(function FeaturedAdsSectionHeader() {
  return (
    <PaidSectionHeader
      title={_("Featured Ads")}
      product={AdProduct.FEATURED}
      createSort={createRandomFeaturedSort}
    />
  );
});

export const NormalAdsListHeader = () => <ProductSectionHeader title={_("Ads")} />;

export const FallbackSlotsSeparator = () => (
  <Text category="h5" role="heading" style={styles.separator}>
    {_("Results from nearby locations")}
  </Text>
);

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", paddingStart: elementSpacing },
  title: { flex: 1 },
  viewAll: { justifyContent: "center", alignSelf: "stretch" },
  separator: { paddingHorizontal: elementSpacing, paddingTop: primarySpacing, paddingBottom: ternarySpacing },
});
