import type { Server } from "node:http";
import type { Sandbox } from "../sandbox.ts";
import { servePushLines } from "./lines.ts";
import { deliverOutbox } from "./outbox.ts";
import { PushServer } from "./pushServer.ts";
import { pushRoutes } from "./routes.ts";
import type { PushMessage } from "./types.ts";

/** Sends to the devices that a user has now, to each in its language. */
export type PushToUser = (
  userExternalID: string,
  write: (language: "en" | "ar") => Pick<PushMessage, "notification" | "data">,
) => void;

/** Both push services, and the function with which the app registers devices. */
export function createPush(sandbox: Sandbox, server: Server) {
  const push = new PushServer(sandbox.store);
  deliverOutbox(sandbox.store, push);
  const lines = servePushLines(server, push);
  const pushToUser: PushToUser = (userExternalID, write) => {
    for (const device of push.devices.filter((known) => known.userExternalID === userExternalID)) {
      push.send({ ...write(device.language === "ar" ? "ar" : "en"), service: device.service }, [device]);
    }
  };
  return { routes: pushRoutes(sandbox, push), pushToUser, close: lines.close };
}
