import { useRoute } from "@react-navigation/native";
import { type ReactElement, useState } from "react";
import { SectionList, StyleSheet, View } from "react-native";
import { HeaderBackButton, NavigationScreenHeader, Screen } from "src/generic/screen";
import { Input, Layout, ListItem, Text } from "src/kit";
import type { RouteTarget } from "src/navigation";
import { MainRoutes, MainTabRoutes, navigateTo, useNavigation } from "src/navigation";
import { Dimensions } from "src/theme";
import { pendingScreens } from "./pendingScreens";

const tabRoutes: readonly string[] = Object.values(MainTabRoutes);

/** They show nothing that one could go on from. */
const deadEnds: ReadonlySet<string> = new Set([MainTabRoutes.PLACEHOLDER_SELL, MainRoutes.LOADING_SCREEN]);

/** What they show comes from the screen that opens them. */
const dependents: ReadonlySet<string> = new Set([
  MainRoutes.FORGOT_PASSWORD,
  MainRoutes.REGISTER_WITH_SOCIAL_IDENTITY,
  MainRoutes.SINGLE_SELECTION_LIST_SCREEN,
  MainRoutes.AUTOCOMPLETE_LIST_SCREEN,
  MainRoutes.FACETED_CHOICES_SCREEN,
  MainRoutes.WEB_VIEW,
]);

const groups: readonly (readonly [title: string, holds: (route: string) => boolean])[] = [
  ["Built", (route) => !pendingScreens.has(route) && !dependents.has(route)],
  ["Built, with parameters only", (route) => dependents.has(route)],
  ["Not built yet", (route) => pendingScreens.has(route)],
];

function parseParams(text: string): Record<string, unknown> | undefined {
  try {
    return text.trim() ? (JSON.parse(text) as Record<string, unknown>) : undefined;
  } catch {
    return undefined;
  }
}

function RouteList({ routes, header }: { routes: readonly string[]; header: ReactElement }) {
  const [search, setSearch] = useState("");
  const [params, setParams] = useState("");
  const found = routes.filter((route) => route.toLowerCase().includes(search.trim().toLowerCase()));
  const sections = groups
    .map(([title, holds]) => ({ title, data: found.filter(holds) }))
    .filter(({ data }) => data.length > 0);

  return (
    <SectionList
      sections={sections}
      keyExtractor={(route) => route}
      keyboardShouldPersistTaps="handled"
      stickySectionHeadersEnabled
      ListHeaderComponent={
        <View style={styles.header}>
          {header}
          <Input label="Find a screen" value={search} onChangeText={setSearch} />
          <Input
            label="Parameters"
            placeholder='{"filter":"active"}'
            value={params}
            onChangeText={setParams}
          />
        </View>
      }
      renderSectionHeader={({ section }) => (
        <Layout style={styles.section}>
          <Text category="s1" role="heading" aria-level={2}>
            {section.title}
          </Text>
        </Layout>
      )}
      renderItem={({ item }) => (
        <ListItem
          title={item}
          onPress={() => navigateTo({ name: item, params: parseParams(params) } as RouteTarget)}
        />
      )}
    />
  );
}

/** Stands for a screen that is not built yet and opens any other one. Not translated: it goes when the last screen is built. */
export function PendingScreen() {
  const { name, params } = useRoute();
  const navigation = useNavigation();
  const isTab = tabRoutes.includes(name);
  const mainNavigation = (isTab && navigation.getParent()) || navigation;
  const routes = [...tabRoutes, ...(mainNavigation.getState()?.routeNames ?? [])].filter(
    (route) => !deadEnds.has(route),
  );

  return (
    <Screen
      header={
        <NavigationScreenHeader
          title={name}
          accessoryLeft={!isTab && navigation.canGoBack() ? <HeaderBackButton /> : undefined}
        />
      }
    >
      <RouteList
        routes={routes}
        header={
          <>
            <Text>This screen is not built yet. Others can be opened from here.</Text>
            {params && <Text appearance="hint">{JSON.stringify(params)}</Text>}
          </>
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: Dimensions.primarySpacing, gap: Dimensions.secondarySpacing },
  section: { paddingHorizontal: Dimensions.primarySpacing, paddingVertical: Dimensions.secondarySpacing },
});
