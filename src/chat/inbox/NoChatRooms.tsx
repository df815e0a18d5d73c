import { memo } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { RoomMemberRole, type RoomsQuery } from "src/chatsdk";
import { _ } from "src/core";
import { Button, type ButtonProps, Icon, Text } from "src/kit";
import { useNavigateToAdCreation, useNavigateToExploreTab } from "src/navigation";
import { Dimensions, Icons } from "src/theme";
import { isFiltered } from "./QuickFilters";

interface NoChatRoomsProps {
  query: RoomsQuery;
  /** Only while pages remain. */
  onLoadMore?: () => void;
}

interface EmptyAction {
  text: string;
  status?: ButtonProps["status"];
  run: () => void;
}

const isSellingOnly = ({ roles }: RoomsQuery) => roles.length === 1 && roles[0] === RoomMemberRole.SELLER;

const getInfoTitle = (query: RoomsQuery) =>
  isFiltered(query) ? _("You're all up to date") : _("No messages yet?");

function getInfoMessage(query: RoomsQuery): string {
  if (isSellingOnly(query)) {
    return _("We'll keep messages for any items you're selling in here");
  }
  if (query.isUnread) {
    return _("You have no unread chats");
  }
  return query.isImportant
    ? _("You have no important chats")
    : _("Find something you like and start a conversation!");
}

function useAction({ query, onLoadMore }: NoChatRoomsProps): EmptyAction | undefined {
  const explore = useNavigateToExploreTab();
  const sell = useNavigateToAdCreation();
  if (query.roles.includes(RoomMemberRole.BUYER)) {
    return { text: _("Explore the latest ads"), run: explore };
  }
  if (isFiltered(query) && onLoadMore) {
    return { text: _("Try loading more"), status: "info", run: onLoadMore };
  }
  return isSellingOnly(query) ? { text: _("Start selling"), run: sell } : undefined;
}

export const NoChatRooms = memo(function NoChatRooms(props: NoChatRoomsProps) {
  const action = useAction(props);
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.body}>
      <Icon name={Icons.NO_CONVERSATIONS} width={150} height={150} />
      <Text category="h5" role="heading" style={styles.text}>
        {getInfoTitle(props.query)}
      </Text>
      <Text appearance="hint" style={styles.text}>
        {getInfoMessage(props.query)}
      </Text>
      {action && (
        <Button status={action.status} style={styles.button} onPress={() => action.run()}>
          {action.text}
        </Button>
      )}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  body: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: Dimensions.ternarySpacing,
    padding: Dimensions.sectionSpacing,
  },
  text: { textAlign: "center" },
  button: { alignSelf: "stretch", marginTop: Dimensions.primarySpacing },
});
