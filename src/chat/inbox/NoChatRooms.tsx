import { memo } from "react";
import { ScrollView } from "react-native";
import { RoomMemberRole, type RoomsQuery } from "src/chatsdk";
import { _ } from "src/core";
import { GraphicWithTitleAndMessage } from "src/generic";
import { Button, type ButtonProps } from "src/kit";
import { useNavigateToAdCreation, useNavigateToExploreTab } from "src/navigation";
import { Icons } from "src/theme";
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
    <ScrollView bounces={false}>
      <GraphicWithTitleAndMessage
        image={Icons.NO_CONVERSATIONS}
        title={getInfoTitle(props.query)}
        message={getInfoMessage(props.query)}
      >
        {action && (
          <Button status={action.status} onPress={() => action.run()}>
            {action.text}
          </Button>
        )}
      </GraphicWithTitleAndMessage>
    </ScrollView>
  );
});
