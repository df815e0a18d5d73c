import { StyleSheet, View } from "react-native";
import { RoomDisabledReason } from "src/chatsdk";
import { _ } from "src/core";
import { Button, Icon, Text, type Theme, useTheme, useThemedStyles } from "src/kit";
import { Dimensions, Icons } from "src/theme";
import { useChatSDK } from "../../client";
import { useBlockActiveRoomUser, useDeleteActiveRoom, useDisabledChatMessage } from "../../hooks";

function WayOut({ reason }: { reason?: RoomDisabledReason }) {
  const isStored = Boolean(useChatSDK().useActiveRoom()?.xid);
  const block = useBlockActiveRoomUser();
  const deleteRoom = useDeleteActiveRoom();
  if (reason === RoomDisabledReason.BLOCKED_BY_CURRENT_USER) {
    return (
      <Button
        testID="unblockUserButton"
        status="control"
        size="medium"
        onPress={() => block({ shouldBlock: false })}
      >
        {_("Unblock")}
      </Button>
    );
  }
  return isStored ? (
    <Button testID="deleteConversationButton" status="control" size="medium" onPress={() => deleteRoom()}>
      {_("Delete")}
    </Button>
  ) : null;
}

/** Says why nothing can be sent, where one would type. */
export function DisabledChat({ reason }: { reason?: RoomDisabledReason }) {
  const styles = useThemedStyles(createStyles);
  const theme = useTheme();
  return (
    <View style={styles.notice}>
      <Icon
        name={Icons.LOCK}
        width={Dimensions.iconTernary}
        height={Dimensions.iconTernary}
        fill={theme["text-control-color"]}
      />
      <Text isNews category="s2" appearance="alternative" numberOfLines={3} style={styles.reason}>
        {useDisabledChatMessage({ reason })}
      </Text>
      <WayOut reason={reason} />
    </View>
  );
}

const createStyles = (theme: Theme) =>
  StyleSheet.create({
    notice: {
      flexDirection: "row",
      alignItems: "center",
      gap: Dimensions.primarySpacing,
      padding: Dimensions.primarySpacing,
      backgroundColor: theme["color-basic-default"],
    },
    reason: { flex: 1 },
  });
