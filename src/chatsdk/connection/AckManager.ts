import { TimeoutError } from "../errors";

export interface WaitOptions<Answer> {
  timeout: number;
  /** Turns the reply into the call's answer. Runs before the next frame is read, which a promise cannot ensure. */
  onReply(reply: unknown): Answer;
}

interface WaitingCall {
  resolve(reply: unknown): void;
  reject(error: unknown): void;
  timer: ReturnType<typeof setTimeout>;
}

/** Numbers the calls, and keeps those that wait for their reply. */
export class AckManager {
  static readonly instance = new AckManager();

  private lastAck = 0;
  private readonly ackPromises = new Map<number, WaitingCall>();

  nextAck(): number {
    this.lastAck += 1;
    return this.lastAck;
  }

  waitForAck<Answer>(ack: number, { timeout, onReply }: WaitOptions<Answer>): Promise<Answer> {
    return new Promise((resolve, reject) => {
      const giveUp = () =>
        this.rejectAck(ack, new TimeoutError(`Did not receive a response in ${timeout / 1000} seconds.`));
      const answer = (reply: unknown) => {
        try {
          resolve(onReply(reply));
        } catch (error) {
          reject(error);
        }
      };
      this.ackPromises.set(ack, { resolve: answer, reject, timer: setTimeout(giveUp, timeout) });
    });
  }

  resolveAck(ack: number, reply: unknown): boolean {
    return this.settle(ack, (call) => call.resolve(reply));
  }

  rejectAck(ack: number, error: unknown): boolean {
    return this.settle(ack, (call) => call.reject(error));
  }

  reset(): void {
    for (const ack of [...this.ackPromises.keys()]) {
      this.rejectAck(ack, new TimeoutError("Disconnected"));
    }
    this.lastAck = 0;
  }

  private settle(ack: number, end: (call: WaitingCall) => void): boolean {
    const call = this.ackPromises.get(ack);
    if (call) {
      this.ackPromises.delete(ack);
      clearTimeout(call.timer);
      end(call);
    }
    return call !== undefined;
  }
}
