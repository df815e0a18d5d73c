import { _ } from "src/core";
import type { Agent } from "src/domain";
import { isOwner } from "./selectors";

export const nameWithRole = (agent: Agent): string =>
  isOwner(agent) ? _("{0} (Owner)", { 0: agent.name }) : agent.name;
