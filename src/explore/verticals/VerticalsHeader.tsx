import { useRoute } from "@react-navigation/native";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { useVerticalCategoriesSlugs } from "src/api";
import { _, addTestID, EMPTY_ARRAY } from "src/core";
import { CategorySlug } from "src/domain";
import { setFiltersFromParamsAction } from "src/filters/actions";
import { LinearGradient, TouchableIcon } from "src/generic";
import { Icon, Layout, Text, Touchable, useTheme } from "src/kit";
import { MainTabRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons, useIsNarrow } from "src/theme";
import type { VerticalEntry } from "../types";
import { usePropertiesVerticalEntry } from "./entries";

const BADGE_SIZE = 40;
const HOME_LOGO = { name: Icons.HOME_LOGO, width: 60, height: 26 };
const SMALL_LOGO = { name: Icons.SMALL_LOGO, width: Dimensions.actionIcon, height: Dimensions.actionIcon };

function useEntryColors(selected: boolean) {
  const theme = useTheme();
  const state = selected ? "focus" : "disabled";
  return {
    iconColor: theme[`color-tab-${state}`],
    textColor: selected ? theme["color-tab-focus"] : theme.grey_07,
    gradientColors: [theme[`color-tab-gradient-1-${state}`], theme[`color-tab-gradient-2-${state}`]],
  };
}

function Tab({ onPress, iconName, title, selected }: VerticalEntry & { selected: boolean }) {
  const { iconColor, textColor, gradientColors } = useEntryColors(selected);
  return (
    <Touchable
      activeOpacity={1}
      aria-pressed={selected}
      disabled={selected}
      onPress={onPress}
      style={styles.tab}
      {...addTestID(iconName)}
    >
      <LinearGradient colors={gradientColors} style={styles.badge}>
        <Icon
          name={iconName}
          width={Dimensions.iconPrimary}
          height={Dimensions.iconPrimary}
          fill={iconColor}
        />
      </LinearGradient>
      {title && (
        <Text category="s1" numberOfLines={1} style={[styles.title, { color: textColor }]}>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

/** Leads home, and takes the vertical's category and fields out of the search. */
function HomeLogo({ isSmall }: { isSmall: boolean }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const goHome = () => {
    navigation.navigate(MainTabRoutes.EXPLORE);
    dispatch(setFiltersFromParamsAction({ category: null, extraFields: null, page: 1 }));
  };
  return (
    <TouchableIcon
      {...(isSmall ? SMALL_LOGO : HOME_LOGO)}
      color={useTheme()["color-primary-default"]}
      accessibilityLabel={_("Home")}
      disabled={useRoute().name === MainTabRoutes.EXPLORE}
      onPress={goHome}
    />
  );
}

/** The logo and a tab for each vertical; the route says which one is selected. */
export function VerticalsHeader({ extraEntries = EMPTY_ARRAY }: { extraEntries?: readonly VerticalEntry[] }) {
  const { name } = useRoute();
  const properties = usePropertiesVerticalEntry();
  const slugs: readonly string[] = useVerticalCategoriesSlugs();
  const isNarrow = useIsNarrow();
  const entries = slugs.includes(CategorySlug.PROPERTIES) ? [...extraEntries, properties] : extraEntries;
  if (entries.length === 0) {
    return null;
  }
  return (
    <Layout level="1" style={[styles.bar, isNarrow && styles.narrowBar]}>
      <HomeLogo isSmall={entries.length > 1 && isNarrow} />
      {entries.map((entry) => (
        <Tab key={entry.routeNames[0]} {...entry} selected={entry.routeNames.includes(name)} />
      ))}
    </Layout>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: Dimensions.primarySpacing,
    paddingHorizontal: Dimensions.primarySpacing,
    paddingVertical: Dimensions.ternarySpacing,
  },
  narrowBar: { gap: Dimensions.ternarySpacing },
  tab: {
    flexDirection: "row",
    flexShrink: 1,
    alignItems: "center",
    gap: Dimensions.ternarySpacing,
    minHeight: Dimensions.verticalsHeaderHeight,
  },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  title: { flexShrink: 1 },
});
