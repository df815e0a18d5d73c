import type { Calls } from "src/chatsdk/types";
import { answerCall } from "./calls.ts";
import type { Faults } from "./faults.ts";
import { expire } from "./gateway.ts";
import type { ChatService } from "./service.ts";

/** What a test can do to the chat service, directly or under /sandbox/chat. */
export function createControls(chat: ChatService, faults: Faults) {
  const callByName = (userXID: string, name: string, request: unknown) =>
    answerCall(chat, { userXID, afterReply: (step) => step() }, name, request);
  return {
    faults,
    archive: chat.archive,
    callByName,
    /** Any call as any user, without a socket. Throws what the service refuses. */
    call: <Name extends keyof Calls>(userXID: string, name: Name, request: Calls[Name]["request"]) =>
      callByName(userXID, name, request) as Calls[Name]["response"],
    /** The modes of the user's open sockets. */
    socketsOf: (userXID: string) => chat.lines.of(userXID).map(({ mode }) => mode),
    /** Closes the user's sockets, lets their token run out, or lets them fall silent so that the pings stop. */
    drop(userXID: string, how: "close" | "silent" | "expire" = "close"): void {
      for (const line of chat.lines.of(userXID)) {
        if (how === "silent") {
          Object.assign(line.socket.conn, { sendPacket: () => undefined });
        } else if (how === "expire") {
          expire(chat, line);
        } else {
          line.socket.disconnect(true);
        }
      }
    },
    setEcho(order: ChatService["echo"]): void {
      chat.echo = order;
    },
    log: (userXID?: string) => chat.lines.log.filter((entry) => entry.userXID === (userXID ?? entry.userXID)),
  };
}

export type ChatControls = ReturnType<typeof createControls>;
