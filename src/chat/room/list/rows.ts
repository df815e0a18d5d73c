import type { MessageModel } from "src/chatsdk";

/** Keeps the rows of a message the same objects for as long as the message is, so that they are not drawn again. */
const rowsOfMessage = new WeakMap<MessageModel, readonly MessageModel[]>();

function flattenAttachmentFiles(message: MessageModel): readonly MessageModel[] {
  const { images, files } = message.content;
  if (!images && !files) {
    return [message];
  }
  const rows =
    rowsOfMessage.get(message) ??
    (images?.map((image) => ({ images: [image] })) ?? files?.map((file) => ({ files: [file] })) ?? []).map(
      (content) => ({ ...message, content }),
    );
  rowsOfMessage.set(message, rows);
  return rows;
}

/** One row for each message, and for each photo or file of one; the newest first. */
export const toRows = (messages: readonly MessageModel[]): MessageModel[] =>
  messages.flatMap(flattenAttachmentFiles).reverse();

export function keyExtractor({ xid, content }: MessageModel): string {
  const attachment = (content.images ?? content.files)?.[0];
  return attachment ? `${xid}-${attachment.url}` : xid;
}

const dayOf = ({ createdAt }: MessageModel) => new Date(createdAt).toDateString();

/** Each day begins with its date, also the oldest that is loaded. */
export const shouldShowDateSeparator = (row: MessageModel, older?: MessageModel): boolean =>
  !older || Boolean(row.createdAt && older.createdAt && dayOf(row) !== dayOf(older));
