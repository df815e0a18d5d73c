import type { MessageLog, MessageModel } from "./types";

const LONGEST_TAIL = 128;

const EMPTY_LOG: MessageLog = { earlier: [], latest: [] };

const lists = new WeakMap<MessageLog, readonly MessageModel[]>();

/** Oldest first; the same list for as long as the log is the same. */
export function listOf(log: MessageLog = EMPTY_LOG): readonly MessageModel[] {
  const list = lists.get(log) ?? log.earlier.concat(log.latest);
  lists.set(log, list);
  return list;
}

export const lastOf = ({ earlier, latest }: MessageLog = EMPTY_LOG) => latest.at(-1) ?? earlier.at(-1);

/** True of each message of an older page, which then needs no search. */
const isBeforeAll = ({ earlier, latest }: MessageLog, createdAt: number) =>
  createdAt < ((earlier[0] ?? latest[0])?.createdAt ?? 0);

/** Searches from the end, and no further back than the message's time when that is given. */
export function findIn(log: MessageLog | undefined, xid?: string, createdAt = 0): MessageModel | undefined {
  if (!log || (createdAt > 0 && isBeforeAll(log, createdAt))) {
    return undefined;
  }
  const { earlier, latest } = log;
  const endsSearch = (message: MessageModel) => message.xid === xid || message.createdAt < createdAt;
  const found = latest.findLast(endsSearch) ?? earlier.findLast(endsSearch);
  return found?.xid === xid ? found : undefined;
}

/** Adds a message in its place, or replaces the one with its xid. */
export function putInto(stored: MessageLog | undefined, message: MessageModel): MessageLog {
  const log = stored ?? EMPTY_LOG;
  if (message.createdAt > (lastOf(log)?.createdAt ?? 0)) {
    return log.latest.length < LONGEST_TAIL
      ? { earlier: log.earlier, latest: [...log.latest, message] }
      : { earlier: listOf(log), latest: [message] };
  }
  if (isBeforeAll(log, message.createdAt)) {
    return { earlier: [message].concat(log.earlier), latest: log.latest };
  }
  const earlier = listOf(log).filter(({ xid }) => xid !== message.xid);
  earlier.splice(earlier.findLastIndex(({ createdAt }) => createdAt <= message.createdAt) + 1, 0, message);
  return { earlier, latest: [] };
}
