/** What happens to a user's next calls of one name; "connect" stands for the handshake. */
export interface Fault {
  userXID: string;
  name: string;
  /** Refused with this code, and not carried out. */
  code?: string;
  /** Carried out at once, and answered that many milliseconds later. */
  delay?: number;
  /** Carried out, and never answered. */
  silent?: boolean;
  /** 1 when missing. */
  times?: number;
}

export class Faults {
  #waiting: Fault[] = [];

  add(fault: Fault): void {
    this.#waiting.push({ ...fault });
  }

  clear(): void {
    this.#waiting = [];
  }

  take(userXID: string, name: string): Fault | undefined {
    const fault = this.#waiting.find((one) => one.userXID === userXID && one.name === name);
    if (fault) {
      fault.times = (fault.times ?? 1) - 1;
      this.#waiting = this.#waiting.filter(({ times }) => times !== 0);
    }
    return fault;
  }
}
