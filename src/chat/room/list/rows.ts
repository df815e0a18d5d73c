import type { MessageContent, MessageModel } from "src/chatsdk";

export interface Row {
  key: string;
  /** Holds one photo or file at most. */
  message: MessageModel;
  /** Shows the message's day, or that others are missing before it, in place of itself. */
  instead?: "date" | "hole";
}

interface MessageRows {
  day: string;
  rows: readonly Row[];
  date: Row;
}

/** A message's rows stay the same objects for as long as it does, so that they are not drawn again. */
const known = new WeakMap<MessageModel, MessageRows>();

function flattenAttachmentFiles(message: MessageModel): Row[] {
  const { images, files } = message.content;
  const toRow = (content: MessageContent, index: number) => ({
    key: `${message.xid}-${index}`,
    message: { ...message, content },
  });
  return (
    images?.map((image, index) => toRow({ images: [image] }, index)) ??
    files?.map((file, index) => toRow({ files: [file] }, index)) ?? [{ key: message.xid, message }]
  );
}

function rowsOf(message: MessageModel): MessageRows {
  let found = known.get(message);
  if (!found) {
    found = {
      day: new Date(message.createdAt).toDateString(),
      rows: flattenAttachmentFiles(message),
      date: { key: `${message.xid}-date`, message, instead: "date" },
    };
    known.set(message, found);
  }
  return found;
}

/**
 * One row for each message, photo or file, the newest first. Each day begins with its date, also the oldest loaded. That is a
 * row of its own: a message keeps its height when the date goes, and stays where it is read.
 */
export const toRows = (messages: readonly MessageModel[], firstAfterHole?: MessageModel): Row[] =>
  messages
    .flatMap((message, index) => {
      const { day, rows, date } = rowsOf(message);
      const before = messages[index - 1];
      return [
        ...(message === firstAfterHole ? [{ key: "hole", message, instead: "hole" } as const] : []),
        ...(before && day === rowsOf(before).day ? [] : [date]),
        ...rows,
      ];
    })
    .reverse();
