/*
 * Puts the chat service together and returns its controls, its routes and a way to close it. The
 * controls, the watchers and the gateway share one chat object, so when the controls change its
 * echo setting the others see it too. Faults are shared in the same way between the controls and
 * the gateway.
 */
import type { Server } from "node:http";
import type { PushToUser } from "../push/index.ts";
import type { Sandbox } from "../sandbox.ts";
import { Archive } from "./archive.ts";
import { createControls } from "./controls.ts";
import { watchMarketplace } from "./delivery.ts";
import { Faults } from "./faults.ts";
import { openGateway } from "./gateway.ts";
import { Lines } from "./lines.ts";
import { chatRoutes } from "./routes.ts";
import { fillWithConversations } from "./sample/index.ts";
import type { ChatService } from "./service.ts";

export type { ChatControls } from "./controls.ts";

/** The chat service: rooms, messages, receipts, presence, blocking and price offers. */
export function createChat(sandbox: Sandbox, server: Server, pushToUser: PushToUser) {
  const { store } = sandbox;
  const archive = new Archive(store);
  // Sample conversations go only into an archive without rooms, so existing ones are neither mixed
  // with them nor doubled.
  if (archive.rooms.size === 0) {
    fillWithConversations(store, archive);
  }
  const chat: ChatService = { store, archive, lines: new Lines(), pushToUser, echo: "after" };
  const faults = new Faults();
  const controls = createControls(chat, faults);
  watchMarketplace(chat);
  return {
    controls,
    routes: chatRoutes(sandbox, controls),
    ...openGateway({ sandbox, chat, faults }, server),
  };
}
