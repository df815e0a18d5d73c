import { cloneElement, createContext, useContext, useState } from "react";
import { StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { TabView as Pages } from "react-native-tab-view";
import { elementsIn } from "../primitives/elementsIn";
import { arrowKeys } from "../primitives/platform";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { IconStyle, TabBarProps, TabProps, TabViewProps } from "../types";
import { AccessorySlot, LabelSlot } from "./Accessory";
import { TabButton } from "./TabButton";

interface TabStyles {
  root: ViewStyle;
  text: TextStyle;
  icon: IconStyle;
  indicator: ViewStyle;
}
const tabParts = createStyleParts<TabStyles>("text", "icon", "indicator");
const rootParts = createStyleParts<{ root: ViewStyle }>();

export function Tab({ title, icon, selected = false, onSelect, style, children: _, ...props }: TabProps) {
  const parts = useComponentStyles("Tab", { states: { selected } }, tabParts);
  return (
    <TabButton {...props} selected={selected} onSelect={onSelect} style={[styles.tab, parts.root, style]}>
      <AccessorySlot of={icon} style={parts.icon} />
      <LabelSlot of={title} style={[styles.title, parts.text]} numberOfLines={1} />
      <View style={[styles.indicator, parts.indicator]} />
    </TabButton>
  );
}

export function TabBar({ selectedIndex = 0, onSelect, children, style, ...props }: TabBarProps) {
  const { root } = useComponentStyles("TabBar", {}, rootParts);
  return (
    <View
      role="tablist"
      {...arrowKeys({ among: "tab", axis: "horizontal", chooses: true })}
      {...props}
      style={[styles.bar, root, style]}
    >
      {elementsIn<TabProps>(children).map((tab, index) =>
        cloneElement(tab, { selected: index === selectedIndex, onSelect: () => onSelect?.(index) }),
      )}
    </View>
  );
}

const OpenPageContext = createContext(true);

/** No only on the page of a tab that is kept but not in sight. */
export const useIsOnOpenPage = (): boolean => useContext(OpenPageContext);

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
        renderScene={({ route }) => {
          const isOpen = Number(route.key) === index;
          return (
            <View role="tabpanel" {...inertWhen(!isOpen)} style={styles.panel}>
              <OpenPageContext value={isOpen}>{tabs[Number(route.key)]?.props.children}</OpenPageContext>
            </View>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row" },
  tab: { flex: 1, alignItems: "center", justifyContent: "center" },
  title: { textAlign: "center" },
  indicator: { position: "absolute", bottom: 0, start: 0, end: 0 },
  panel: { flex: 1 },
});
