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
  /** Puts a dot on the icon. */
  hasNews?: boolean;
}

const isSameTab = (before: TabProps, after: TabProps) =>
  before.selected === after.selected &&
  before.title === after.title &&
  before.hasNews === after.hasNews &&
  before.accessibilityLabel === after.accessibilityLabel;

const UnreadDot = () => (
  <View
    {...addTestID("unreadDot")}
    style={[styles.dot, { backgroundColor: useTheme()["color-unread-badge"] }]}
  />
);

export const Tab = memo(function Tab({
  icons: [selectedIcon, otherIcon],
  appearance = "alternative",
  testID,
  hasNews = false,
  ...tab
}: TabProps) {
  const name = tab.selected ? selectedIcon : otherIcon;
  return (
    <BottomNavigationTab
      {...tab}
      {...addTestID(testID)}
      appearance={appearance}
      icon={({ style }: AccessoryProps) => (
        <View>
          <Icon name={name} style={[style, iconSize]} />
          {hasNews && <UnreadDot />}
        </View>
      )}
    />
  );
}, isSameTab);

/** Shows a dot while messages wait to be read. */
export function BottomNavigationChatTab(tab: Omit<TabProps, "icons">) {
  const hasUnread = useSelector(selectHasUnreadChats);
  return (
    <Tab
      {...tab}
      accessibilityLabel={hasUnread ? joinWithCommas([tab.title, _("some are unread")]) : tab.title}
      icons={[Icons.MESSAGE, Icons.MESSAGE_OUTLINE]}
      hasNews={hasUnread}
    />
  );
}

const DOT = 10;
const styles = StyleSheet.create({
  dot: { position: "absolute", top: 0, end: 0, width: DOT, height: DOT, borderRadius: DOT / 2 },
});
