import { StyleSheet, View } from "react-native";
import { type RoomDisabledInfo, RoomMemberRole, type RoomModel } from "src/chatsdk";
import { _, useRelativeTime, withSubject } from "src/core";
import { Text, useTheme } from "src/kit";
import { Dimensions, useAdjustedSize, useIsNarrow } from "src/theme";
import { useChatSDK } from "../../client";
import { AdTitle } from "../../components/AdTitle";
import { Username } from "../../components/Username";
import { useDisabledChatMessage, useRoomContactInfo } from "../../hooks";
import { LastMessageContainer } from "./LastMessage";

const LARGEST_COUNT = 99;

const ImportantLabel = () => (
  <View testID="Important" style={[styles.label, { backgroundColor: useTheme().red_06 }]}>
    <Text category="s2" appearance="alternative">
      {_("Important")}
    </Text>
  </View>
);

const DisabledChatMessage = ({ disabledInfo }: { disabledInfo: RoomDisabledInfo }) => (
  <Text category="s2" status="danger">
    {useDisabledChatMessage(disabledInfo)}
  </Text>
);

function Badge({ count }: { count: number }) {
  const height = useAdjustedSize(Dimensions.iconPrimary);
  const backgroundColor = useTheme().green_06;
  return (
    <View
      testID="unreadCount"
      role="img"
      accessibilityLabel={withSubject(_("Unread"), String(count))}
      style={[styles.badge, { height, minWidth: height, backgroundColor }]}
    >
      <Text category="c2" appearance="alternative">
        {count > LARGEST_COUNT ? `${LARGEST_COUNT}+` : count}
      </Text>
    </View>
  );
}

/** The time stands beside the name only, or below it, which leaves the title and the preview the row's width. */
export function RoomDetails({ room }: { room: RoomModel }) {
  const sdk = useChatSDK();
  const lastActivity = useRelativeTime(room.lastActivityAt);
  const { contactName, ad, contact, error } = useRoomContactInfo(room);
  const unreadCount = sdk.useRoomUnreadCount(room.xid);
  const disabledInfo = sdk.useRoomDisabledInfo(room, ad?.state);
  const isNarrow = useIsNarrow();
  const isVerified = room.myRole === RoomMemberRole.BUYER ? ad?.isSellerVerified : contact?.isVerified;
  return (
    <View style={styles.details}>
      {room.userFields?.isImportant && <ImportantLabel />}
      <View style={isNarrow ? undefined : styles.line}>
        <View style={isNarrow ? undefined : styles.wide}>
          <Username
            name={contactName}
            error={Boolean(error)}
            isLoaded={Boolean(contact)}
            isSellerVerified={Boolean(isVerified)}
          />
        </View>
        {room.lastActivityAt > 0 && (
          <Text category="c1" appearance="hint" numberOfLines={1} style={isNarrow ? undefined : styles.time}>
            {lastActivity}
          </Text>
        )}
      </View>
      <View style={styles.line}>
        <View style={styles.wide}>
          <AdTitle title={ad?.title} error={Boolean(error)} />
        </View>
        {unreadCount > 0 && <Badge count={unreadCount} />}
      </View>
      <View style={styles.besideOptions}>
        {disabledInfo.disabled ? (
          <DisabledChatMessage disabledInfo={disabledInfo} />
        ) : (
          <LastMessageContainer room={room} isUnread={unreadCount > 0} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  details: { flex: 1, gap: Dimensions.elementSpacing },
  line: { flexDirection: "row", alignItems: "center", gap: Dimensions.ternarySpacing },
  wide: { flex: 1 },
  time: { maxWidth: "50%" },
  besideOptions: { minHeight: Dimensions.iconSecondary, paddingEnd: Dimensions.iconPrimary + 4 },
  label: {
    alignSelf: "flex-start",
    paddingHorizontal: Dimensions.ternarySpacing,
    borderRadius: Dimensions.borderRadius,
  },
  badge: {
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: Dimensions.elementSpacing,
    borderRadius: Dimensions.iconPrimary,
  },
});
