import { useCallback, useMemo } from "react";
import { type AttachmentFile, isRoomAt, MessageType, type SendResult } from "src/chatsdk";
import { _, ErrorTracker, useStore } from "src/core";
import { Toast } from "src/generic";
import { MainRoutes, useRouteParams } from "src/navigation";
import { getChatSDK, useChatSDK } from "../../client";
import { useTrackedSendMessage } from "../../hooks";

/** Runs a send, and reports it or says that it failed. Answers whether the message arrived. */
function useAttachmentSend() {
  const store = useStore();
  const track = useTrackedSendMessage();
  const { adXID, contactXID } = useRouteParams(MainRoutes.CHAT_ROOM);
  return useCallback(
    async (message: MessageType, send: () => Promise<SendResult | undefined>): Promise<boolean> => {
      // Picking and resizing take time, in which another conversation may have been opened.
      const room = getChatSDK().selectActiveRoom(store.getState());
      try {
        if (room && isRoomAt(room, { adXID, contactXID })) {
          const result = await send();
          if (result) {
            track({ ...result, message });
          }
          // Once uploaded, a message that fails stands in the room, from where it can be sent again.
          return result !== undefined;
        }
      } catch (error) {
        ErrorTracker.captureException(error);
      }
      Toast.show({ type: "error", text2: _("The attachment could not be sent. Please try again.") });
      return false;
    },
    [store, track, adXID, contactXID],
  );
}

export function useAttachmentsState() {
  const sdk = useChatSDK();
  const { sendImages, uploadingImages } = sdk.useActiveRoomSendImages();
  const { sendFiles, uploadingFiles } = sdk.useActiveRoomSendFiles();
  const { sendAudio, uploadingAudio } = sdk.useActiveRoomSendAudio();
  const run = useAttachmentSend();
  const senders = useMemo(
    () => ({
      sendImages: (images: AttachmentFile[]) => run(MessageType.IMAGES, () => sendImages(images)),
      sendFiles: (files: AttachmentFile[]) => run(MessageType.FILES, () => sendFiles(files)),
      sendAudio: (recording: AttachmentFile) => run(MessageType.AUDIO, () => sendAudio(recording)),
    }),
    [run, sendImages, sendFiles, sendAudio],
  );
  const attachmentUploading = [uploadingImages, uploadingFiles, uploadingAudio]
    .flatMap((uploads) => Object.values(uploads))
    .some(({ isFinished, error }) => !isFinished && !error);
  return { ...senders, attachmentUploading };
}

export type AttachmentSenders = Omit<ReturnType<typeof useAttachmentsState>, "attachmentUploading">;
