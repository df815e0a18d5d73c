import type { FullAdDocument, UserDetails } from "src/domain";
import type { ConnectionStatus, RoomDisabledReason, SubscriptionMode } from "./constants";
import type {
  InRoom,
  MessageContent,
  MessageDTO,
  PresenceDTO,
  ReceiptDTO,
  RoomDTO,
  TrackingActions,
} from "./protocol";

export type * from "./protocol";

/** The plain form in which the store keeps a failure. */
export interface ErrorState {
  code: string;
  message: string;
  data?: Record<string, unknown>;
}

export type ByXID<Value> = Readonly<Record<string, Value>>;

export type ChatAd = FullAdDocument & { xid: string };
type ChatContact = UserDetails & { xid: string };

export interface RoomModel
  extends Omit<RoomDTO, "lastMessage" | "unreadCount" | "receipts" | "blockedContacts"> {
  /** When its last message was made. */
  lastActivityAt: number;
}

/** The room that a buyer is about to open by writing the first message. */
export interface DraftRoomModel extends Omit<RoomModel, "xid"> {
  xid: null;
  /** What its messages are kept under: the ad's xid. */
  draftXID: string;
  /** Whether the service has said that there is no such room yet. Until then the user may turn out to sell in it. */
  isNew: boolean;
  saving: boolean;
  error?: ErrorState;
}

export type ActiveRoom = RoomModel | DraftRoomModel;

/** Names a room by its xid, or by its ad and the other party. */
export interface RoomAddress {
  roomXID?: string;
  adXID?: string;
  contactXID?: string;
}

export interface MessageModel extends InRoom<MessageDTO> {
  /** A placeholder that waits for the service. */
  sending: boolean;
  warning: boolean;
  /** Only on an undelivered message. */
  error?: ErrorState;
}

/** A placeholder or an undelivered message. */
export interface UnconfirmedMessage extends MessageModel {
  /** The time of the room's last message when this one left: the service's copy of it must be younger. */
  sentAfter: number;
  /** As it was sent. What is shown of an answer to an offer also has that offer's amount. */
  written: MessageContent;
  /** Whom it was written to, when that was in a draft room. */
  draftContactXID?: string;
}

export interface CacheEntry<Data> {
  key: string;
  loading: boolean;
  error?: ErrorState;
  /** When the last look-up ended, well or not. */
  cachedAt?: number;
  data?: Data;
}

export interface AdBuyers {
  adXID: string;
  isLoading: boolean;
  userXIDs: readonly string[];
  error?: ErrorState;
}

export interface BlockedContactModel {
  loading: boolean;
  isUserBlockedByMe?: boolean;
  amIBlockedByUser?: boolean;
}

export type ReceiptModel = InRoom<Required<ReceiptDTO>>;
export type ReceiptTimes = Pick<ReceiptModel, "lastReadAt" | "lastReceivedAt">;
export type PresenceModel = PresenceDTO;

export interface RoomPresence {
  roomXID: string;
  isOnline: boolean;
  lastSeenAt?: number;
}

export interface RoomDisabledInfo {
  disabled: boolean;
  reason?: RoomDisabledReason;
}

/** A run of items that is loaded without holes. */
export interface DataSlice {
  oldest: number;
  newest: number;
}

export interface PaginationMetadata {
  pageSize: number;
  loading: boolean;
  error?: ErrorState;
  /** Ascending. 0: older items may exist. Any other: items newer than this time may have been missed. */
  dataGaps: readonly number[];
  /** Ascending; no two touch. */
  dataSlices: readonly DataSlice[];
  newestPageLoaded?: boolean;
  /** Live updates were interrupted after the running request had left. */
  isPageOutdated?: boolean;
}

export interface ConnectionState {
  enabled: boolean;
  status: ConnectionStatus;
  /** The mode that the client wants. */
  mode: SubscriptionMode;
  /** The number of the newest call that asked for a mode. */
  modeAck?: number;
  userXID?: string;
  /** Until the next login, which drops whatever was answered too late for the user before. */
  hasUserLeft?: boolean;
  inboxUnreadCount?: number;
}

export interface RoomsState {
  roomsByXID: ByXID<RoomModel>;
  /** By the key of a query. */
  pagination: ByXID<PaginationMetadata>;
  /** Never holds 0. */
  unreadCounts: ByXID<number>;
  /** No stored room has changed unnoticed up to this time. */
  syncedAt: number;
  /** At most one of these two is set. */
  activeRoomXID?: string;
  draftRoom?: DraftRoomModel;
}

/** A room's messages, oldest first, in two lists, so that storing a new one copies only the short one. */
export interface MessageLog {
  earlier: readonly MessageModel[];
  latest: readonly MessageModel[];
}

export interface MessagesState {
  /** What the service has confirmed. */
  messagesByRoom: ByXID<MessageLog>;
  /** Messages of all rooms that the service has not confirmed yet, the oldest first. */
  unconfirmed: readonly UnconfirmedMessage[];
  pagination: ByXID<PaginationMetadata>;
}

export interface NexilState {
  connection: ConnectionState;
  ads: { byXID: ByXID<CacheEntry<ChatAd>> };
  contacts: { byXID: ByXID<CacheEntry<ChatContact>>; adBuyers?: AdBuyers };
  rooms: RoomsState;
  messages: MessagesState;
  presence: { byUserXID: ByXID<PresenceModel> };
  /** By room, then by member. */
  receipts: { receiptsByXID: ByXID<ByXID<ReceiptModel>> };
  blockedContacts: { byXID: ByXID<BlockedContactModel> };
}

/** What a delivered message yields; a failed one yields nothing. */
export interface SendResult {
  trackingActions?: TrackingActions;
  /** Why an answer to an offer was not sent: another offer stands now, or nobody could say which one does. */
  obstacle?: "offer changed" | "offer unknown";
}

export interface AttachmentFile {
  id: string;
  path: string;
  name?: string;
  size?: number;
  /** The media type, where the file's name doesn't tell it. */
  type?: string;
  file?: { name?: string; size?: number };
}

export interface UploadStatus {
  id: string;
  totalBytes?: number;
  transferredBytes?: number;
  isFinished?: boolean;
  error?: unknown;
}

export interface BucketReference {
  readonly path: string;
  child(name: string): BucketReference;
  getDownloadURL(): Promise<string>;
}

export interface BucketUpload extends Promise<void> {
  on(
    event: "state_changed",
    onProgress: (snapshot: { totalBytes: number; bytesTransferred: number }) => void,
    onFailure: (error: unknown) => void,
    onEnd: () => void,
  ): void;
}

/** Where attachments are stored before their message is sent. */
export interface StorageBucket {
  ref(): BucketReference;
  put(
    reference: BucketReference,
    file: AttachmentFile,
    metadata?: { contentDisposition: string },
  ): BucketUpload;
}
