export interface RecordingSettings {
  /** Bits per second. */
  bitRate: number;
  channels: number;
  sampleRate: number;
  quality: "low" | "medium" | "high";
}

export interface Recorder {
  prepare(): Promise<void>;
  /** Resolves once recording has begun. */
  start(): Promise<void>;
  /** Turns false by itself when the microphone is taken away. */
  isRecording(): boolean;
  /** Ends the recording. One that the phone only paused would otherwise go on by itself; `stop` still makes a file of it. */
  closeMicrophone(): Promise<void>;
  /** Resolves once the file is complete. */
  stop(): Promise<void>;
  /** Ends a recording without keeping it. */
  destroy(): void;
}

export interface AudioRecorder {
  /** Says what is in the files, whatever their names end in. */
  readonly mediaType: string;
  /** A bare file name lands in the app's documents folder. */
  create(file: string, settings: RecordingSettings): Recorder;
}
