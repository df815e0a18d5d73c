import { createMaterialTopTabNavigator } from "@react-navigation/material-top-tabs";
import { View } from "react-native";
import { RoomMemberRole } from "src/chatsdk";
import { _ } from "src/core";
import { SwipedPages, TopTabBar } from "src/generic";
import { TurnedPage, turnedSideways } from "src/kit";
import { ChatInboxRoutes } from "src/navigation";
import { EventName, useTrackEvent } from "src/tracking";
import { createHeaderEvent } from "../headerEvent";
import { useManageUnreadMessages } from "../hooks";
import { ChatRooms } from "./ChatRooms";

const Tabs = createMaterialTopTabNavigator();
const TAB_EVENT = createHeaderEvent(EventName.CHAT_VIEW_CATEGORY);

const AllRooms = () => <ChatRooms />;
const BuyingRooms = () => <ChatRooms roleFilter={RoomMemberRole.BUYER} />;
const SellingRooms = () => <ChatRooms roleFilter={RoomMemberRole.SELLER} />;

const getTabs = () => [
  { title: _("All"), name: ChatInboxRoutes.INBOX_ALL, screen: AllRooms },
  { title: _("Buying"), name: ChatInboxRoutes.INBOX_BUYING, screen: BuyingRooms },
  { title: _("Selling"), name: ChatInboxRoutes.INBOX_SELLING, screen: SellingRooms },
];

export function ChatTabs() {
  useManageUnreadMessages();
  const track = useTrackEvent(TAB_EVENT);
  return (
    <Tabs.Navigator
      layout={SwipedPages}
      pagerStyle={turnedSideways}
      screenLayout={TurnedPage}
      screenOptions={{ lazy: true }}
      tabBar={(bar) => (
        <View testID="tabBar">
          <TopTabBar {...bar} onChoose={(value) => track({ value })} />
        </View>
      )}
    >
      {getTabs().map(({ title, name, screen }) => (
        <Tabs.Screen key={name} name={name} component={screen} options={{ title }} />
      ))}
    </Tabs.Navigator>
  );
}
