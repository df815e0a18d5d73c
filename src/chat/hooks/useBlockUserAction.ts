import { useCallback } from "react";
import { _ } from "src/core";
import { useAuthProtectedCallback } from "src/login";
import type { TrackedEvent } from "src/tracking";
import { useChatSDK } from "../client";
import { useBlockUser } from "./dispatchers";

/** Blocks or unblocks somebody from outside the conversation. */
export function useBlockUserAction(contactXID: string, event?: TrackedEvent) {
  const { isBlocked, isLoading } = useChatSDK().useIsUserBlockedByMe(contactXID);
  const block = useBlockUser(contactXID, event);
  const toggle = useCallback(() => {
    if (!isLoading) {
      block({ shouldBlock: !isBlocked });
    }
  }, [block, isBlocked, isLoading]);
  return {
    updateBlockingInfo: useAuthProtectedCallback(toggle),
    isLoading,
    isBlocked,
    text: isBlocked ? _("Unblock user") : _("Block user"),
  };
}
