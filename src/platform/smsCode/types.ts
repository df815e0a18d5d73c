/** Reads the messages that bring one-time codes. Android only: iOS offers them above the keyboard by itself. */
export interface SMSReader {
  /** Calls back with the text of each message until the returned function is called. Silent where nothing can be read. */
  listen(onMessage: (text: string) => void): () => void;
}
