import type { UserDetails } from "src/domain";
import type {
  NegotiationState,
  PhoneNumberViewType,
  RoomMemberRole,
  RoomState,
  SubscriptionMode,
  SystemMessageType,
} from "./constants";

/** What crosses the connection. Identifiers ("xids") are opaque; times are milliseconds since 1970. */

export interface TokenRecord {
  accessToken: string | null;
  idToken: string | null;
}

export interface ErrorDTO {
  message?: string;
  data?: { code?: string; data?: Record<string, unknown> };
}

export interface NegotiationInfo {
  state: NegotiationState;
  value?: number;
  /** The buyer's last offer that was rejected or countered. */
  lastRejectedBid?: number;
  senderRole?: RoomMemberRole;
}

export interface Attachment {
  url: string;
  name?: string;
}

/** Holds exactly one of these. */
export interface MessageContent {
  text?: string;
  images?: Attachment[];
  files?: Attachment[];
  audio?: Attachment;
  location?: { lat: number; lng: number };
  phoneview?: { type: PhoneNumberViewType };
  negotiation?: NegotiationInfo;
  system?: { type: SystemMessageType };
}

interface MessageFields {
  isUnsent?: boolean;
}

export interface MessageDTO {
  xid: string;
  senderXID: string;
  content: MessageContent;
  createdAt: number;
  updatedAt: number;
  isModerationRejected?: boolean;
  warning?: boolean;
  messageFields?: MessageFields;
}

export type InRoom<DTO> = DTO & { roomXID: string };

export interface ReceiptDTO {
  userXID: string;
  lastReceivedAt?: number;
  lastReadAt?: number;
}

export type ReceiptToSend = InRoom<Omit<ReceiptDTO, "userXID">>;

export interface BlockedContactDTO {
  userXID: string;
  isUserBlockedByMe?: boolean;
  amIBlockedByUser?: boolean;
}

export interface PresenceDTO {
  userXID: string;
  isOnline: boolean;
  lastSeenAt: number;
}

interface RoomMember {
  userXID: string;
  role: RoomMemberRole;
}

interface RoomFields {
  negotiation?: NegotiationInfo;
}

export interface UserFields {
  isImportant?: boolean;
}

export interface RoomDTO {
  xid: string;
  adXID: string;
  contactXID: string;
  myRole: RoomMemberRole;
  otherMembers: RoomMember[];
  state: RoomState;
  roomFields?: RoomFields;
  userFields?: UserFields;
  lastMessage: MessageDTO;
  updatedAt: number;
  unreadCount?: number;
  receipts?: ReceiptDTO[];
  blockedContacts?: (BlockedContactDTO | null)[];
  readOnly?: unknown;
  deletedAt?: number;
}

export interface RoomsQuery {
  /** Empty: every role. */
  roles: readonly RoomMemberRole[];
  isImportant?: boolean;
  isUnread?: boolean;
  adXID?: string;
}

/** The newest items above `after`, up to and including `before`. */
export interface PageRequest {
  pageSize?: number;
  after?: number;
  before?: number;
}

export interface TrackingActions {
  isChatLead?: boolean;
  hasSellerResponded?: boolean;
}

type Nothing = Record<string, never>;

/** Request and reply of each call, by its name on the wire. */
export interface Calls {
  refresh_session: { request: TokenRecord; response: { expiresIn?: number } };
  clear_inbox_unread_count: { request: Nothing; response: { count: number } };
  delete_room: { request: { roomXID: string }; response: Nothing };
  load_buyers_for_ad: {
    request: { adXID: string; includeContacts?: boolean };
    response: { userXIDs: string[]; contacts?: UserDetails[] };
  };
  load_recent_messages: {
    request: InRoom<PageRequest>;
    response: { messages: MessageDTO[]; hasMorePages: boolean };
  };
  load_recent_rooms: {
    request: PageRequest & { query: RoomsQuery; includeUpdates?: { xids: string[]; after: number } };
    response: { rooms: RoomDTO[]; hasMorePages: boolean };
  };
  send_message: {
    request: { adXID: string; roomXID?: string; content: MessageContent };
    response: {
      message: InRoom<MessageDTO>;
      roomXID: string;
      room?: RoomDTO;
      trackingActions?: TrackingActions;
    };
  };
  send_receipts: { request: { receipts: ReceiptToSend[] }; response: { receipts: InRoom<ReceiptDTO>[] } };
  set_subscription_mode: { request: { mode: SubscriptionMode }; response: Nothing };
  update_user_fields: { request: { roomXID: string; userFields: UserFields }; response: Nothing };
  load_room: {
    request: { roomXID?: string; contactXID?: string; adXID?: string };
    response: { room?: RoomDTO };
  };
  load_blocked_user: { request: { contactXID: string }; response: { blockedUser: BlockedContactDTO } };
  block_user: {
    request: { contactXID: string; shouldBlock: boolean };
    response: { blockedContacts: BlockedContactDTO[] };
  };
  update_message_fields: {
    request: { messageXID: string; messageFields: MessageFields };
    /** Empty when nothing changed. */
    response: { messageXID?: string; updatedAt?: number; messageFields?: MessageFields };
  };
}

/** The payload of each event of the server, "error" apart. */
export interface ServerEvents {
  session_started: { userXID: string; mode: SubscriptionMode; expiresIn?: number };
  blocked_contact_updated: (BlockedContactDTO | null)[];
  message_updated: InRoom<Partial<MessageDTO> & { xid: string }>;
  new_message: InRoom<MessageDTO>[];
  new_receipt: InRoom<ReceiptDTO>[];
  presence_updated: PresenceDTO[];
  room_deleted: { xid: string }[];
  room_updated: { xid: string; userFields?: UserFields; roomFields?: RoomFields }[];
  inbox_unread_count_updated: { count: number };
}
