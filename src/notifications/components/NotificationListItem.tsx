import { memo } from "react";
import { StyleSheet } from "react-native";
import { addTestID, computeImageURL, useRelativeTime } from "src/core";
import type { NotificationRecord } from "src/domain";
import { Image, TinyDivider } from "src/generic";
import { ListItem, Text } from "src/kit";
import { AssetImage, Dimensions } from "src/theme";
import { useOnNotificationItemPress } from "./hooks";

/** Enough for any sentence in the largest letters. */
const MOST_LINES = 8;

interface NotificationListItemProps {
  notification: NotificationRecord;
}

/** A notification; it stands out until it has been opened. */
export const NotificationListItem = memo(({ notification }: NotificationListItemProps) => {
  const { text, image, createdAt, readAt } = notification;
  const press = useOnNotificationItemPress(notification);
  const time = useRelativeTime(createdAt * 1000);
  const category = readAt ? "p2" : "s2";
  return (
    <>
      <ListItem
        {...addTestID("notificationListItem")}
        onPress={press}
        accessoryLeft={
          <Image source={computeImageURL(image) ?? AssetImage.NOTIFICATIONS_LOGO} style={styles.picture} />
        }
        title={() => (
          <Text category={category} numberOfLines={MOST_LINES}>
            {text}
          </Text>
        )}
        description={() => (
          <Text category={category} appearance="hint">
            {time}
          </Text>
        )}
      />
      <TinyDivider />
    </>
  );
});

const SIZE = Dimensions["size-large"];

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, marginEnd: Dimensions.secondarySpacing },
});
