import type { MessageContent, MessageModel } from "src/chatsdk";

export interface Row {
  key: string;
  /** Holds one photo or file at most. */
  message: MessageModel;
  showDateSeparator: boolean;
}

interface MessageRows {
  day: string;
  rows: readonly Row[];
  /** The same, for the first message of a day. */
  datedRows: readonly Row[];
}

/** A message's rows stay the same objects for as long as it does, so that they are not drawn again. */
const known = new WeakMap<MessageModel, MessageRows>();

function flattenAttachmentFiles(message: MessageModel): Row[] {
  const { images, files } = message.content;
  const toRow = (content: MessageContent, index: number) => ({
    key: `${message.xid}-${index}`,
    message: { ...message, content },
    showDateSeparator: false,
  });
  return (
    images?.map((image, index) => toRow({ images: [image] }, index)) ??
    files?.map((file, index) => toRow({ files: [file] }, index)) ?? [
      { key: message.xid, message, showDateSeparator: false },
    ]
  );
}

function rowsOf(message: MessageModel): MessageRows {
  let found = known.get(message);
  if (!found) {
    const rows = flattenAttachmentFiles(message);
    const datedRows = rows.map((row, index) => (index === 0 ? { ...row, showDateSeparator: true } : row));
    found = { day: new Date(message.createdAt).toDateString(), rows, datedRows };
    known.set(message, found);
  }
  return found;
}

/** One row for each message, photo or file, the newest first. Each day begins with its date, also the oldest loaded. */
export const toRows = (messages: readonly MessageModel[]): Row[] =>
  messages
    .map(rowsOf)
    .flatMap(({ day, rows, datedRows }, index, all) => (day === all[index - 1]?.day ? rows : datedRows))
    .reverse();
