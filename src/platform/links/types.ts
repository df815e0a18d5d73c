export interface ShareContent {
  title: string;
  url: string;
  /** Shown where the app draws the sheet itself; systems take the picture from the link. */
  imageURL?: string;
}

export interface ShareResult {
  dismissedAction: boolean;
  app?: string;
}

export interface Links {
  /** The link that started the app, once; null when it was started by hand. */
  getInitialURL(): Promise<string | null>;
  onOpen(listener: (url: string) => void): () => void;
  /** Hands an address to the device. Rejects on an address that no app takes or that is unsafe. */
  open(url: string): Promise<void>;
  share(content: ShareContent): Promise<ShareResult>;
  copyText(text: string): Promise<void>;
}
