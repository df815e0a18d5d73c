import { memo, type ReactElement } from "react";
import type { MessageModel } from "src/chatsdk";
import { useUserExternalID } from "src/session";
import { NegotiationMessage } from "../../negotiation";
import { AudioMessage } from "./AudioMessage";
import { FileMessage, ImageMessage, LocationMessage } from "./attachments";
import { ChatBubble } from "./ChatBubble";
import { PhoneViewMessage } from "./lines";
import { SystemMessage } from "./SystemMessage";
import { TextMessage } from "./TextMessage";

const useIsOwnMessage = ({ senderXID }: MessageModel) => useUserExternalID() === senderXID;

export const Message = memo(function Message({ message }: { message: MessageModel }) {
  const { text, images, audio, files, location, phoneview, negotiation, system } = message.content;
  const isOwn = useIsOwnMessage(message);
  const inBubble = (view: ReactElement) => (
    <ChatBubble message={message} isOwnMessage={isOwn}>
      {view}
    </ChatBubble>
  );
  if (text) {
    return inBubble(
      <TextMessage
        text={text}
        moderationRejected={Boolean(message.isModerationRejected)}
        hasWarning={message.warning}
        senderXID={message.senderXID}
      />,
    );
  }
  if (images?.[0]) {
    return inBubble(<ImageMessage messageXID={message.xid} image={images[0]} />);
  }
  if (audio) {
    return inBubble(<AudioMessage audio={audio} />);
  }
  if (files?.[0]) {
    return inBubble(<FileMessage file={files[0]} />);
  }
  if (location) {
    return inBubble(<LocationMessage location={location} />);
  }
  if (phoneview) {
    return <PhoneViewMessage createdAt={message.createdAt} phoneViewType={phoneview.type} />;
  }
  if (negotiation) {
    return inBubble(<NegotiationMessage negotiation={negotiation} isMessageFromUser={isOwn} />);
  }
  return system ? <SystemMessage message={system} /> : null;
});
