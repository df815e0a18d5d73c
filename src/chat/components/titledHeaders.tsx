import { _ } from "src/core";
import { ScreenHeader } from "src/generic";

export const ChatsHeader = () => <ScreenHeader title={_("Chats")} />;
