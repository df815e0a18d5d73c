import { ErrorTracker } from "src/core";
import type { PushKitMessage } from "src/platform/push";
import type { PushMessageData } from "./types";

interface DisplayPart {
  title?: string;
  body?: string;
  imageURL?: string;
}

interface ParsedMessage {
  data: PushMessageData;
  /** What is to be shown. */
  notification?: DisplayPart;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Messages come from outside: one that cannot be read counts as empty. */
export function parsePushKitData({ data }: PushKitMessage): Record<string, unknown> {
  if (!data) {
    return {};
  }
  try {
    const parsed: unknown = JSON.parse(data);
    if (isRecord(parsed)) {
      return parsed;
    }
    throw new Error("The data of a push message is no record");
  } catch (error) {
    ErrorTracker.captureException(error, { errorSource: "push-message" });
    return {};
  }
}

export function splitPushKitData(message: PushKitMessage): ParsedMessage {
  const { notification, ...data } = parsePushKitData(message);
  return {
    data: data as PushMessageData,
    notification: isRecord(notification) ? notification : undefined,
  };
}
