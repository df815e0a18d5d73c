import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { selectHasUnreadChats } from "src/chat/selectors";
import { _, addTestID, joinWithCommas, useSelector } from "src/core";
import {
  type AccessoryProps,
  BottomNavigationTab,
  type BottomNavigationTabProps,
  Icon,
  useTheme,
} from "src/kit";
import { Dimensions, type IconName, Icons } from "src/theme";

const iconSize = { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary };

interface TabProps extends Omit<BottomNavigationTabProps, "icon" | "title" | "testID"> {
  title: string;
  testID: string;
  /** While the tab is selected, and while it is not. */
  icons: readonly [selected: IconName, other: IconName];
}

const isSameTab = (before: TabProps, after: TabProps) =>
  before.selected === after.selected &&
  before.title === after.title &&
  before.accessibilityLabel === after.accessibilityLabel;

export const Tab = memo(function Tab({
  icons: [selectedIcon, otherIcon],
  appearance = "alternative",
  testID,
  ...tab
}: TabProps) {
  const name = tab.selected ? selectedIcon : otherIcon;
  return (
    <BottomNavigationTab
      {...tab}
      {...addTestID(testID)}
      appearance={appearance}
      icon={({ style }: AccessoryProps) => <Icon name={name} style={[style, iconSize]} />}
    />
  );
}, isSameTab);

/** Shows a dot while messages wait to be read. */
export function BottomNavigationChatTab(tab: Omit<TabProps, "icons">) {
  const theme = useTheme();
  const hasUnread = useSelector(selectHasUnreadChats);
  return (
    <View style={styles.place}>
      <Tab
        {...tab}
        accessibilityLabel={hasUnread ? joinWithCommas([tab.title, _("some are unread")]) : tab.title}
        icons={[Icons.MESSAGE, Icons.MESSAGE_OUTLINE]}
      />
      {hasUnread && (
        <View
          {...addTestID("unreadDot")}
          style={[styles.dot, { backgroundColor: theme["color-unread-badge"] }]}
        />
      )}
    </View>
  );
}

const DOT = 10;
const styles = StyleSheet.create({
  place: { flex: 1 },
  dot: { position: "absolute", top: 2, end: 26, width: DOT, height: DOT, borderRadius: DOT / 2 },
});
