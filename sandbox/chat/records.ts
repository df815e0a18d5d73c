import type { RoomMemberRole } from "src/chatsdk/constants";
import type { InRoom, MessageDTO, NegotiationInfo, UserFields } from "src/chatsdk/types";

/** The sender of notices such as "sold". */
export const SYSTEM = "system";

export interface Member {
  userXID: string;
  role: RoomMemberRole;
  lastReceivedAt: number;
  lastReadAt: number;
  userFields: UserFields;
  /** The member sees nothing of what was written until then. */
  deletedAt: number;
  /** The last change that only this member sees. */
  updatedAt: number;
}

export interface Room {
  id: string;
  adXID: string;
  /** The buyer, the seller, and the owner where an agent sells. */
  members: Member[];
  negotiation?: NegotiationInfo;
  updatedAt: number;
}

export type Message = InRoom<Omit<MessageDTO, "xid">> & { id: string };

export interface Chatter {
  id: string;
  /** When the inbox's count was cleared. */
  clearedAt: number;
  lastSeenAt: number;
  blocked: string[];
  /** Whether the last notice in the user's rooms told of a suspension. */
  isSuspended: boolean;
}
