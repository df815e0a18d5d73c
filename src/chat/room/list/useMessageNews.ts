import { useState } from "react";
import type { MessageModel } from "src/chatsdk";
import { _, now, withSubject } from "src/core";
import { useAnnouncement } from "src/kit";
import { useUserExternalID } from "src/session";
import { useActiveChatRoomContactInfo } from "../../hooks";
import { getPreview } from "../../inbox/row/preview";
import { getLastMessageText } from "../../negotiation/messageTexts";
import type { Row } from "./rows";

/** Milliseconds by which the app's clock may be ahead of the service, which dates the messages: servers tell whole seconds. */
const CLOCK_TOLERANCE = 1000;

/** How a message of one's own has fared. The drawer says so of an offer. */
function tellFate({ error, sending, content }: MessageModel): string | undefined {
  if (error) {
    return _("Failed to send");
  }
  return sending || content.negotiation ? undefined : _("Sent");
}

/** Says what has just been written by the other side, and what has been sent. */
export function useMessageNews(newest: Row | undefined): void {
  const { contactName = "" } = useActiveChatRoomContactInfo();
  const user = useUserExternalID();
  const [openedAt] = useState(now);
  const message = newest?.message;
  const offer = message?.content.negotiation;
  const text = offer ? getLastMessageText(offer.state, false) : message && getPreview(message)?.content;
  const about = message?.senderXID === user ? message && tellFate(message) : contactName;
  const isNews = message && message.createdAt > openedAt - CLOCK_TOLERANCE;
  useAnnouncement(isNews && text && about !== undefined && withSubject(about, text));
}
