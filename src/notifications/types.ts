import type { Resource } from "src/core";
import type { NotificationRecord, Page } from "src/domain";

export type { PushMessageData } from "./push";

/** What the store holds of the notifications: the pages loaded so far, in one. */
type NotificationsPage = Pick<Page<NotificationRecord>, "results"> &
  Partial<Omit<Page<NotificationRecord>, "results">>;

declare module "src/api/resource/types" {
  interface Resources {
    [Resource.NOTIFICATIONS]: {
      data: NotificationsPage;
      params: { userExternalID?: string; nextPageURL?: string };
    };
  }
}
