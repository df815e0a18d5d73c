import { createResourceReducer } from "src/api";
import { Resource } from "src/core";

export const notificationsReducer = createResourceReducer(Resource.NOTIFICATIONS).reducer;
