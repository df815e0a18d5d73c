import { StyleSheet, View } from "react-native";
import { useFresh } from "src/api/fresh";
import { _, addTestID, Resource } from "src/core";
import { Icon, type Theme, Touchable, useThemedStyles } from "src/kit";
import { MainRoutes, useNavigation } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { createScreenTrackingEvent, EventName, PageSection, PageType, useTrackEvent } from "src/tracking";
import { useHasNewNotifications } from "../hooks";

const openEvent = createScreenTrackingEvent(
  PageType.HOME,
  EventName.NOTIFICATIONS_CENTER_CLICK,
  PageSection.HEADER,
);

/** The bell of the home page, with a dot while there is something new. */
export function OpenNotificationsButton() {
  const styles = useThemedStyles(createStyles);
  const navigation = useNavigation();
  const track = useTrackEvent(openEvent);
  const hasNew = useHasNewNotifications();
  useFresh(Resource.NOTIFICATIONS);
  return (
    <Touchable
      {...addTestID("openNotificationsButton")}
      accessibilityLabel={hasNew ? _("Notifications, some are new") : _("Notifications")}
      activeOpacity={0.5}
      hitSlop={10}
      style={styles.bell}
      onPress={() => {
        navigation.navigate(MainRoutes.NOTIFICATION_CENTER);
        track();
      }}
    >
      <Icon name={Icons.BELL} style={styles.bell} />
      {hasNew && <View style={styles.dot} />}
    </Touchable>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    bell: { width: Dimensions.iconPrimary, height: Dimensions.iconPrimary },
    dot: {
      position: "absolute",
      top: 2,
      end: 2,
      width: 8,
      height: 8,
      borderRadius: 4,
      backgroundColor: theme["color-unread-badge"],
    },
  });
