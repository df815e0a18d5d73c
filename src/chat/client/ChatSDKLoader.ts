import {
  type ClientConfig,
  NexilChatSDK,
  NexilClientConfig,
  NexilEffects,
  NexilSelectors,
} from "src/chatsdk";
import { ChatSDKStatus } from "../constants";

/** Every selector, thunk and hook of the client. Of two hooks with one name it has the one that also loads. */
const sdk = { ...NexilSelectors, ...NexilEffects, ...NexilChatSDK };

type ChatSDK = typeof sdk;

type StatusListener = (status: ChatSDKStatus) => void;

/** Sets the chat client up once, and hands it out only from then on. */
export class ChatSDKLoader {
  static instance = new ChatSDKLoader();

  private _status: ChatSDKStatus = ChatSDKStatus.SDK_NOT_INITIALIZED;
  private _sdk?: ChatSDK;
  private readonly listeners = new Set<StatusListener>();

  get status(): ChatSDKStatus {
    return this._status;
  }

  get sdk(): ChatSDK {
    if (!this._sdk) {
      throw new Error("Chat SDK is not yet initialized. Component must be wrapped in withChatGuard.");
    }
    return this._sdk;
  }

  isChatInitialized(): boolean {
    return this._status === ChatSDKStatus.SDK_INITIALIZED;
  }

  setStatus(status: ChatSDKStatus): void {
    if (status !== this._status) {
      this._status = status;
      for (const listener of [...this.listeners]) {
        listener(status);
      }
    }
  }

  /** Tells the present status at once. */
  onStatusChange(listener: StatusListener): () => void {
    this.listeners.add(listener);
    listener(this._status);
    return () => void this.listeners.delete(listener);
  }

  initialize(config: Partial<ClientConfig>): void {
    this.setConfig(config);
    this.setStatus(ChatSDKStatus.SDK_INITIALIZED);
  }

  /** Makes the client usable without opening the guards, for a receipt while the app is closed. */
  setConfig(config: Partial<ClientConfig>): void {
    if (!this.isChatInitialized()) {
      NexilClientConfig.initialize(config);
      this._sdk = sdk;
    }
  }
}

export const getChatSDK = () => ChatSDKLoader.instance.sdk;

export const getChatSDKStatus = () => ChatSDKLoader.instance.status;

export const useChatSDK = getChatSDK;
