import { createContext, type ReactNode, type RefObject, useContext, useState } from "react";
import { makeMutable, type SharedValue } from "react-native-reanimated";
import { useUnsent } from "src/session";
import { useChatSDK } from "../client";
import { DRAWER_CLOSED, type DrawerTab, MIN_INPUT_HEIGHT } from "./constants";

/** What the header, list, composer and drawer know of one another. None of it draws anything anew when it changes. */
interface Interaction {
  drawerVisibilityNode: SharedValue<number>;
  drawerRef: RefObject<{ snapToTab(tab: DrawerTab): void } | null>;
  /** What was pressed before the drawer was there: it comes a moment after the room. */
  earlyTab: RefObject<DrawerTab | null>;
  textInputHeight: SharedValue<number>;
  setTextInputHeight(height: number): void;
}

const ChatRoomInteractionContext = createContext<Interaction | null>(null);

function createInteraction(): Interaction {
  const textInputHeight = makeMutable(MIN_INPUT_HEIGHT);
  return {
    drawerVisibilityNode: makeMutable(DRAWER_CLOSED),
    drawerRef: { current: null },
    earlyTab: { current: null },
    textInputHeight,
    setTextInputHeight: (height) => textInputHeight.set(height),
  };
}

export function ChatRoomInteractionProvider({ children }: { children: ReactNode }) {
  const [interaction] = useState(createInteraction);
  return <ChatRoomInteractionContext value={interaction}>{children}</ChatRoomInteractionContext>;
}

function useInteraction(): Interaction {
  const interaction = useContext(ChatRoomInteractionContext);
  if (!interaction) {
    throw new Error("The parts of a chat room must stand inside ChatRoomInteractionProvider.");
  }
  return interaction;
}

export const useDrawerVisibilityNode = () => useInteraction().drawerVisibilityNode;
export const useChatDrawerRef = () => useInteraction().drawerRef;
export const useEarlyTab = () => useInteraction().earlyTab;
export const useTextInputHeight = () => useInteraction().textInputHeight;
export const useSetTextInputHeight = () => useInteraction().setTextInputHeight;

/** Outlives the room: whoever left it, or was logged out in it, goes on where they were. */
export function useTypedText(): RefObject<string> {
  const { adXID, contactXID } = useChatSDK().useActiveRoom() ?? {};
  return useUnsent(`chat/${adXID}/${contactXID}`, "");
}
