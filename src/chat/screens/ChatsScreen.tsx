import { BottomTabScreen, type SafeAreaViewEdge } from "src/generic";
import { ChatUnavailable } from "../components/ChatUnavailable";
import { ChatsHeader } from "../components/titledHeaders";
import { withConnectionCover } from "../components/withConnectionCover";
import { ChatTabs } from "../inbox/ChatTabs";

const EDGES: readonly SafeAreaViewEdge[] = ["left", "right"];

const ChatsScreen = () => (
  <BottomTabScreen edges={EDGES} level="2" header={<ChatsHeader />}>
    <ChatTabs />
  </BottomTabScreen>
);

export default withConnectionCover(ChatsScreen, ChatUnavailable);
