/*
 * Keeps track of the open sockets, sends events to them and logs what passes. Telling users looks
 * up their lines and hands each to send, which drops what a headless line does not hear and logs
 * the rest before emitting it.
 */
import type { Socket } from "socket.io";
import type { SubscriptionMode } from "src/chatsdk/constants";
import type { ServerEvents } from "src/chatsdk/types";

/** One socket of a user; two windows make two. */
export interface Line {
  userXID: string;
  mode: SubscriptionMode;
  socket: Socket;
}

interface LogEntry {
  userXID: string;
  socketID: string;
  kind: "handshake" | "call" | "reply" | "event" | "close";
  name?: string;
  data?: unknown;
}

const KEPT_ENTRIES = 5000;
const HEARD_WHILE_HEADLESS: readonly string[] = ["session_started", "inbox_unread_count_updated"];

/** The open sockets. What a headless one misses is never sent later. */
export class Lines {
  readonly log: LogEntry[] = [];
  readonly #open = new Set<Line>();

  add(line: Line): void {
    this.#open.add(line);
  }

  remove(line: Line): void {
    this.#open.delete(line);
  }

  of(userXID: string): Line[] {
    // The array is a fresh one, so a caller can disconnect lines while looping over it, even
    // though that removes them from the set.
    return [...this.#open].filter((line) => line.userXID === userXID);
  }

  note({ userXID, socket }: Line, kind: LogEntry["kind"], name?: string, data?: unknown): void {
    // push returns the new length: entry 10,001 drops the oldest 5,000 and leaves 5,001. Trimming
    // in blocks spares a shift on every entry, and the array itself stays the same.
    if (this.log.push({ userXID, socketID: socket.id, kind, name, data }) > 2 * KEPT_ENTRIES) {
      this.log.splice(0, KEPT_ENTRIES);
    }
  }

  send<Name extends keyof ServerEvents>(
    line: Line | undefined,
    name: Name,
    payload: ServerEvents[Name],
  ): void {
    if (line && (line.mode === "full" || HEARD_WHILE_HEADLESS.includes(name))) {
      this.note(line, "event", name, payload);
      line.socket.emit<string>(name, payload);
    }
  }

  tell<Name extends keyof ServerEvents>(
    userXIDs: Iterable<string>,
    name: Name,
    payload: ServerEvents[Name],
    except?: Line,
  ): void {
    for (const line of [...userXIDs].flatMap((userXID) => this.of(userXID))) {
      if (line !== except) {
        this.send(line, name, payload);
      }
    }
  }
}
