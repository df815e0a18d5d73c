import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import { _ } from "src/core";
import { Tab, TabView, useTheme } from "src/kit";

export function DeliveryOrdersTabView({
  activeTab,
  archivedTab,
}: {
  activeTab: ReactElement;
  archivedTab: ReactElement;
}) {
  const background = { backgroundColor: useTheme()["background-basic-color-3"] };
  return (
    <TabView style={[styles.tabs, background]} tabBarStyle={background}>
      <Tab title={_("ACTIVE")}>{activeTab}</Tab>
      <Tab title={_("ARCHIVED")}>{archivedTab}</Tab>
    </TabView>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1 },
});
