export interface ConnectionState {
  /** null: not known yet. */
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
}

export interface ConnectivityOptions {
  reachabilityUrl: string;
  reachabilityTest(response: Response): Promise<boolean>;
  reachabilityLongTimeout: number;
}

export interface Connectivity {
  configure(options: Partial<ConnectivityOptions>): void;
  fetch(): Promise<ConnectionState>;
  onChange(listener: (state: ConnectionState) => void): () => void;
}
