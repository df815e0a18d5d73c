export interface ConnectionState {
  /** null: not known yet. */
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  /** Told by phones: grows when the connection was away for a moment or is another one, and requests may have been lost. */
  renewals?: number;
}

export interface ConnectivityOptions {
  /** Milliseconds between two looks at whether the internet is still reachable. */
  reachabilityLongTimeout: number;
}

export interface Connectivity {
  configure(options: ConnectivityOptions): void;
  fetch(): Promise<ConnectionState>;
  onChange(listener: (state: ConnectionState) => void): () => void;
}
