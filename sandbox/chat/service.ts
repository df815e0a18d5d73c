import type { PushToUser } from "../push/index.ts";
import type { Store } from "../store/index.ts";
import type { Archive } from "./archive.ts";
import type { Line, Lines } from "./lines.ts";

/** What the parts of the chat service share. */
export interface ChatService {
  store: Store;
  archive: Archive;
  lines: Lines;
  pushToUser: PushToUser;
  /** When a sender's own socket hears of its message: after or before the reply, or not at all. */
  echo: "after" | "before" | "never";
}

export interface Caller {
  userXID: string;
  /** None over HTTP. */
  line?: Line;
  afterReply(step: () => void): void;
}
