import type { PushMessageData } from "src/notifications/push";
import { pendingStep } from "./pending";

/** Tells the chat that a message has reached the device. */
export const markAsReceivedBackgroundHandler: (data: PushMessageData) => Promise<unknown> | undefined =
  pendingStep("chat", "markAsReceivedBackgroundHandler");
