/*
 * Runs the realtime side of the chat over Socket.IO. A handshake is checked by admit, which leaves
 * a start function on the socket; once the connection stands, that function opens a session. The
 * session registers its line, greets the client and answers each call through answerCall, except
 * for the token refresh, which it handles itself. Faults are taken once per handshake or call and
 * can refuse, delay or swallow the answer.
 */
import type { Server } from "node:http";
import { type Socket, Server as SocketServer } from "socket.io";
import type { Sandbox } from "../sandbox.ts";
import { answerCall, MODES, tellPresence } from "./calls.ts";
import { contactsOf, countInbox, presenceDocument } from "./documents.ts";
import type { Fault, Faults } from "./faults.ts";
import type { Line } from "./lines.ts";
import { checkClient, type Login, readLogin, sessionExpired, TENANT } from "./login.ts";
import { check, Refusal, readChoice } from "./refusal.ts";
import type { ChatService } from "./service.ts";

interface Gateway {
  sandbox: Sandbox;
  chat: ChatService;
  faults: Faults;
}

/** The longest wait that a timer can hold. */
const LONGEST_TIMER = 2 ** 31 - 1;

function refuseBy(fault: Fault | undefined): void {
  if (fault?.code) {
    throw new Refusal(fault.code, "Switched to fail");
  }
}

/** Answers now, later or never, as a fault has it. */
function respond(fault: Pick<Fault, "delay" | "silent"> | undefined, answer: () => void): void {
  // The timer is unreferenced, so a pending answer does not keep the process alive.
  if (fault?.delay) {
    setTimeout(answer, fault.delay).unref();
  } else if (!fault?.silent) {
    answer();
  }
}

/** One socket, from its accepted handshake to its end. */
class Session {
  readonly #gateway: Gateway;
  readonly #line: Line;
  #expiry?: NodeJS.Timeout;

  constructor(gateway: Gateway, line: Line) {
    this.#gateway = gateway;
    this.#line = line;
  }

  start(login: Login): void {
    const { chat } = this.#gateway;
    const line = this.#line;
    const { userXID, mode, socket } = line;
    socket.onAny((name, request, meta) => this.#answer(String(name), request, meta?.ack));
    socket.on("disconnect", (reason) => this.#end(reason));
    // The line must be registered before presence is announced, since a user counts as online only
    // while a line of theirs is open.
    chat.lines.add(line);
    chat.lines.send(line, "session_started", { userXID, mode, expiresIn: this.#extend(login) });
    chat.lines.send(line, "inbox_unread_count_updated", { count: countInbox(chat, userXID) });
    tellPresence(chat, line, contactsOf(chat, userXID));
    this.#announcePresence();
  }

  #end(reason: string): void {
    const { archive, lines } = this.#gateway.chat;
    clearTimeout(this.#expiry);
    // The line goes and lastSeenAt is set before contacts are told, so that they get the new
    // state. A user with a second window open is still reported as online.
    lines.remove(this.#line);
    lines.note(this.#line, "close", reason);
    archive.changeChatter(this.#line.userXID, { lastSeenAt: Date.now() });
    this.#announcePresence();
  }

  #announcePresence(): void {
    const { chat } = this.#gateway;
    const { userXID } = this.#line;
    for (const contact of contactsOf(chat, userXID)) {
      // Each contact gets a document of their own, because one whom the user has blocked must see
      // them as offline.
      chat.lines.tell([contact], "presence_updated", [presenceDocument(chat, userXID, contact)]);
    }
  }

  #extend({ expiresAt }: Login): number {
    const expiresIn = expiresAt - Date.now();
    clearTimeout(this.#expiry);
    // Node cuts a wait beyond the limit to 1 ms: 30 days are 2,592,000,000 ms, above
    // 2,147,483,647, and would end the session at once without the cap.
    this.#expiry = setTimeout(
      () => expire(this.#gateway.chat, this.#line),
      Math.min(expiresIn, LONGEST_TIMER),
    ).unref();
    return expiresIn;
  }

  #refresh(tokens: unknown): object {
    // Object() turns null or undefined into an empty object, so that missing tokens end in a
    // refusal and not in a failed destructuring.
    const login = readLogin(this.#gateway.sandbox, Object(tokens));
    if (login.userXID !== this.#line.userXID) {
      throw new Refusal("unauthorized", "The token is another user's");
    }
    return { expiresIn: this.#extend(login) };
  }

  #answer(name: string, request: unknown, ack: unknown): void {
    const { chat, faults } = this.#gateway;
    const line = this.#line;
    const isRefresh = name === "refresh_session";
    const fault = faults.take(line.userXID, name);
    const followUps: (() => void)[] = [];
    let reply: object;
    // The request of a refresh is kept out of the log because it holds tokens.
    chat.lines.note(line, "call", name, isRefresh ? undefined : request);
    try {
      // A fault with a code throws before the call is carried out; one that only delays or
      // silences lets it run and touches just the answer.
      refuseBy(fault);
      check(Number.isInteger(ack) && Number(ack) > 0, "A call needs a number");
      const caller = { userXID: line.userXID, line, afterReply: (step: () => void) => followUps.push(step) };
      reply = isRefresh ? this.#refresh(request) : answerCall(chat, caller, name, request);
    } catch (error) {
      const refusal = Refusal.from(error);
      reply = { error: refusal.toDTO() };
      // A refresh refused as unauthorized ends the socket, but only as a follow-up, so that the
      // client gets the reason first.
      if (isRefresh && refusal.data.code === "unauthorized") {
        followUps.push(() => line.socket.disconnect(true));
      }
    }
    respond(fault, () => {
      chat.lines.note(line, "reply", name, reply);
      line.socket.emit("reply", reply, { ack });
    });
    // Follow-ups share the delay of the reply and are scheduled after it, so they run second. Only
    // the delay is passed on: a silenced reply does not hold them back.
    respond({ delay: fault?.delay }, () => followUps.forEach((step) => void step()));
  }
}

/** Ends a socket as when its token has run out. */
export function expire({ lines }: ChatService, line: Line): void {
  const error = sessionExpired().toDTO();
  // This bypasses lines.send, which would keep the error from a headless socket, so the log entry
  // is written here.
  lines.note(line, "event", "error", error);
  line.socket.emit("error", error);
  line.socket.disconnect(true);
}

function admit(gateway: Gateway, socket: Socket, next: (error?: Error) => void): void {
  try {
    const { query, auth } = socket.handshake;
    checkClient(query);
    const mode = readChoice(query, "mode", MODES);
    const login = readLogin(gateway.sandbox, auth);
    const line = { userXID: login.userXID, mode, socket };
    gateway.chat.lines.note(line, "handshake", mode);
    const fault = gateway.faults.take(login.userXID, "connect");
    refuseBy(fault);
    // Nothing is registered yet: the session starts on "connection", so a handshake that a fault
    // refuses or never answers leaves no open line.
    socket.data.start = () => new Session(gateway, line).start(login);
    respond(fault, next);
  } catch (error) {
    next(Refusal.from(error));
  }
}

/** Socket.IO under /realtime/. Upgrades for other paths are left to whoever else listens on the server. */
export function openGateway(gateway: Gateway, server: Server): { close(): void } {
  const io = new SocketServer(server, {
    path: "/realtime/",
    serveClient: false,
    destroyUpgrade: false,
    pingInterval: 10_000,
  });
  io.use((_socket, next) => next(new Refusal("bad_request", "Unknown namespace")));
  io.of(`/users-${TENANT}`)
    .use((socket, next) => admit(gateway, socket, next))
    .on("connection", (socket) => socket.data.start());
  return { close: () => void io.engine.close() };
}
