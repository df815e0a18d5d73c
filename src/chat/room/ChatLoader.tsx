import { _ } from "src/core";
import { BackHeader, Screen } from "src/generic";
import { ChatSpinner } from "../components/ChatSpinner";

export const ChatLoader = () => (
  <Screen header={<BackHeader title={_("Initiating conversation...")} />}>
    <ChatSpinner />
  </Screen>
);
