import type { MessageModel } from "src/chatsdk";
import { _, ErrorTracker } from "src/core";
import { type ActionSheetOptions, alerts } from "src/platform/alerts";
import { links } from "src/platform/links";
import { useChatSDK } from "../../client";
import { showChatFailure, showObstacle } from "../../failureToast";

function showSheet(
  choices: { title: string; action?: () => void }[],
  sheet: Omit<ActionSheetOptions, "options">,
): void {
  alerts.showActionSheet({ ...sheet, options: choices.map(({ title }) => title) }, (index = -1) =>
    choices[index]?.action?.(),
  );
}

/** Gives a function that offers to copy a text, and to withdraw a message of one's own. */
export function useMessageOptions(
  { xid, content: { text } }: MessageModel,
  isOwnMessage: boolean,
): () => void {
  const unsend = useChatSDK().useUnsendMessage();
  const copy = (copied: string) =>
    links.copyText(copied).catch((error) => ErrorTracker.captureException(error));
  const withdraw = async () => {
    if (!(await unsend({ messageXID: xid }))) {
      showChatFailure();
    }
  };
  const confirmDeletion = () =>
    alerts.alert(_("Are you sure you wish to delete this message?"), "", [
      { text: _("No"), style: "cancel" },
      { text: _("Yes"), style: "destructive", onPress: withdraw },
    ]);
  return () =>
    showSheet(
      [
        { title: _("Cancel") },
        ...(text ? [{ title: _("Copy message"), action: () => copy(text) }] : []),
        ...(isOwnMessage ? [{ title: _("Delete message"), action: confirmDeletion }] : []),
      ],
      { cancelButtonIndex: 0 },
    );
}

export function useMessageFailedOptions(messageXID: string): () => void {
  const sdk = useChatSDK();
  const send = sdk.useRetrySendUndeliveredMessage();
  const retry = async () => {
    const { obstacle } = (await send({ messageXID })) ?? {};
    if (obstacle) {
      showObstacle(obstacle);
    }
  };
  const remove = sdk.useDeleteUndeliveredMessage();
  return () =>
    showSheet(
      [
        { title: _("Try again"), action: retry },
        { title: _("Delete message"), action: () => remove({ messageXID }) },
        { title: _("Cancel") },
      ],
      {
        title: _("Your message was not sent. Tap Try again to send this message"),
        destructiveButtonIndex: 1,
        cancelButtonIndex: 2,
      },
    );
}
