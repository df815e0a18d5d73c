import { StyleSheet, View } from "react-native";
import { _, addTestID, FilterValues, LocationRefineAction, useSelector } from "src/core";
import { computeLocationDisplayName } from "src/domain";
import { FilterChip } from "src/filters";
import { ContentPreviewScrollView, TouchableIcon } from "src/generic";
import { type AccessoryProps, Divider, Icon, Text, Touchable, useTheme } from "src/kit";
import { selectDefaultLocation } from "src/locations";
import { MainRoutes, useNavigateToLocationFilters, useOpener } from "src/navigation";
import { Dimensions, type IconName, Icons } from "src/theme";
import { PageSection, PageType } from "src/tracking";
import { useClearProfileFilters } from "../hooks";
import { selectCategoryFilterValue, selectExtraFiltersCount, selectLocationFilterValue } from "../selectors";

const ON_PROFILE = { page_type: PageType.SELLER_PROFILE, page_section: PageSection.BODY };

const CROSS = { width: Dimensions.iconTernary, height: Dimensions.iconTernary };

const renderIcon =
  (name: IconName) =>
  ({ style }: AccessoryProps) => <Icon name={name} style={style} />;

function useLocationFilter() {
  const location = useSelector((state) => selectLocationFilterValue(state) ?? selectDefaultLocation(state));
  const name = computeLocationDisplayName(location) ?? "";
  const open = useNavigateToLocationFilters({
    refineAction: LocationRefineAction.REFINE_FOR_SELLER_PROFILE,
    defaultValue: name,
    trackingParams: ON_PROFILE,
  });
  return { name, open: () => open() };
}

function LocationQuickFilter() {
  const theme = useTheme();
  const { name, open } = useLocationFilter();
  const size = Dimensions.iconSecondary;
  return (
    <View style={styles.field}>
      <Text category="p2">{_("Location")}</Text>
      <Touchable
        {...addTestID("locationBar")}
        onPress={open}
        style={[styles.bar, { borderColor: theme["border-basic-color-4"] }]}
      >
        <Icon name={Icons.LOCATION_PIN} width={size} height={size} fill={theme["color-info-primary"]} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Touchable>
    </View>
  );
}

function LocationChip() {
  const { name, open } = useLocationFilter();
  return (
    <FilterChip
      {...addTestID("locationChip")}
      text={name}
      accessoryRight={renderIcon(Icons.ARROW_DOWN)}
      onPress={open}
    />
  );
}

interface ChipProps {
  onPress: () => void;
}

const OpenFiltersButton = ({ onPress }: ChipProps) => (
  <FilterChip
    {...addTestID("openFiltersButton")}
    selected
    text={_("Filters")}
    accessoryLeft={renderIcon(Icons.FILLED_FILTER)}
    onPress={onPress}
  />
);

function RemoveCategoryButton({ name }: { name: string }) {
  const clear = useClearProfileFilters();
  return (
    <TouchableIcon
      testID="removeCategory"
      accessibilityLabel={_("Remove {0}", { 0: name })}
      name={Icons.CLOSE}
      {...CROSS}
      style={styles.cross}
      onPress={() => clear([FilterValues.location])}
    />
  );
}

/** Its cross lies on the chip, not in it: a button holds no other button. */
function CategoryChip({ onPress }: ChipProps) {
  const category = useSelector(selectCategoryFilterValue);
  return category ? (
    <View style={styles.category}>
      <FilterChip text={category.name} accessoryRight={<View style={CROSS} />} onPress={onPress} />
      <RemoveCategoryButton name={category.name} />
    </View>
  ) : null;
}

function ExtraFiltersCount({ onPress }: ChipProps) {
  const filtersCount = useSelector(selectExtraFiltersCount);
  return filtersCount > 0 ? (
    <FilterChip text={_("+ {filtersCount} more", { filtersCount })} onPress={onPress} />
  ) : null;
}

function PropertyAgencyFiltersSection() {
  const openFilters = useOpener(MainRoutes.AGENCY_PROFILE_FILTERS);
  const open = () => openFilters();
  return (
    <ContentPreviewScrollView style={styles.chips}>
      <OpenFiltersButton onPress={open} />
      <LocationChip />
      <CategoryChip onPress={open} />
      <ExtraFiltersCount onPress={open} />
    </ContentPreviewScrollView>
  );
}

function FilteredAdsCount({ adsCount }: { adsCount: number }) {
  const adsText = _("{adsCount, plural, one {# ad} two {# ads} other {# ads} few {# ads} many {# ads}}", {
    adsCount,
  });
  return adsCount > 0 ? <Text category="s2">{_("Showing {adsText}", { adsText })}</Text> : null;
}

/** Estate agencies are filtered like properties, everybody else by place alone. */
export const FiltersSection = ({ adsCount, isRealEstate }: { adsCount: number; isRealEstate: boolean }) => (
  <>
    <Divider appearance="tiny" />
    {isRealEstate ? (
      <PropertyAgencyFiltersSection />
    ) : (
      <>
        <Text category="s1">{_("Filter by:")}</Text>
        <LocationQuickFilter />
      </>
    )}
    <FilteredAdsCount adsCount={adsCount} />
  </>
);

const styles = StyleSheet.create({
  field: { gap: Dimensions.elementSpacing },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    minHeight: Dimensions["size-large"],
    paddingHorizontal: Dimensions.secondarySpacing,
    borderWidth: 1,
    borderRadius: Dimensions.primaryBorderRadius,
  },
  name: { flex: 1 },
  category: { justifyContent: "center" },
  cross: { position: "absolute", end: Dimensions.ternarySpacing },
  chips: { marginStart: -Dimensions.elementSpacing },
});
