import { useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { TabView as Pages } from "react-native-tab-view";
import { layoutDirection } from "src/platform/layoutDirection";
import { elementsIn } from "../primitives/elementsIn";
import { turnedSideways } from "../primitives/platform";
import { TurnedPage } from "../primitives/TurnedPage";
import { useComponentStyles } from "../provider/context";
import { OpenPageContext } from "../provider/openPage";
import { createStyleParts } from "../provider/styleParts";
import type { TabProps, TabViewProps } from "../types";
import { TabBar } from "./Tabs";

const rootParts = createStyleParts<{ root: ViewStyle }>();

/** Keeps the keyboard out of a page that is kept but not in sight. */
const inertWhen = (inert: boolean): object => ({ inert });

/** Tabs with their contents, which are all kept; a swipe moves to the next one. */
export function TabView({ selectedIndex, onSelect, children, style, tabBarStyle, ...props }: TabViewProps) {
  const { root } = useComponentStyles("TabView", {}, rootParts);
  const [ownIndex, setOwnIndex] = useState(0);
  const index = selectedIndex ?? ownIndex;
  const tabs = elementsIn<TabProps>(children);
  const select = (next: number) => {
    setOwnIndex(next);
    onSelect?.(next);
  };
  return (
    <View {...props} style={[root, style]}>
      <TabBar selectedIndex={index} onSelect={select} style={tabBarStyle}>
        {tabs}
      </TabBar>
      <Pages
        navigationState={{ index, routes: tabs.map((_, position) => ({ key: String(position) })) }}
        onIndexChange={select}
        renderTabBar={() => null}
        direction={layoutDirection.ofPages}
        pagerStyle={turnedSideways}
        renderScene={({ route }) => {
          const isOpen = Number(route.key) === index;
          return (
            <View role="tabpanel" {...inertWhen(!isOpen)} style={styles.panel}>
              <TurnedPage>
                <OpenPageContext value={isOpen}>{tabs[Number(route.key)]?.props.children}</OpenPageContext>
              </TurnedPage>
            </View>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
});
