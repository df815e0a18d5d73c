import { createResourceReducer } from "src/api";
import { Resource } from "src/core";
import type { NotificationsPage } from "./types";

export const notificationsReducer = createResourceReducer<NotificationsPage>(Resource.NOTIFICATIONS).reducer;
