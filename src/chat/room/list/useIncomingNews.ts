import { useState } from "react";
import { withSubject } from "src/core";
import { useAnnouncement } from "src/kit";
import { useUserExternalID } from "src/session";
import { useActiveChatRoomContactInfo } from "../../hooks";
import { getPreview } from "../../inbox/row/preview";
import { getLastMessageText } from "../../negotiation/messageTexts";
import type { Row } from "./rows";

/** Says what the other side has just written. */
export function useIncomingNews(newest: Row | undefined): void {
  const { contactName } = useActiveChatRoomContactInfo();
  const user = useUserExternalID();
  const [openedAt] = useState(Date.now);
  const message = newest?.message;
  const isNews = message && message.senderXID !== user && message.createdAt > openedAt;
  const offer = message?.content.negotiation;
  const text = offer ? getLastMessageText(offer.state, false) : message && getPreview(message)?.content;
  useAnnouncement(isNews && text && withSubject(contactName ?? "", text));
}
