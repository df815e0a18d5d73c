/** A set of document numbers. */
export class Bitset {
  readonly #words: Uint32Array;

  constructor(readonly length: number) {
    this.#words = new Uint32Array(Math.ceil(length / 32));
  }

  static of(length: number, members: Iterable<number>): Bitset {
    const set = new Bitset(length);
    for (const member of members) {
      set.add(member);
    }
    return set;
  }

  add(member: number): void {
    const word = member >>> 5;
    this.#words[word] = (this.#words[word] ?? 0) | (1 << (member & 31));
  }

  has(member: number): boolean {
    return ((this.#words[member >>> 5] ?? 0) & (1 << (member & 31))) !== 0;
  }

  and(other: Bitset): Bitset {
    return this.#combine(other, (own, others) => own & others);
  }

  or(other: Bitset): Bitset {
    return this.#combine(other, (own, others) => own | others);
  }

  without(other: Bitset): Bitset {
    return this.#combine(other, (own, others) => own & ~others);
  }

  members(): number[] {
    const members: number[] = [];
    this.#words.forEach((bits, index) => {
      for (let rest = bits; rest !== 0; rest &= rest - 1) {
        members.push(index * 32 + (31 - Math.clz32(rest & -rest)));
      }
    });
    return members;
  }

  get size(): number {
    return this.members().length;
  }

  #combine(other: Bitset, operation: (own: number, others: number) => number): Bitset {
    const result = new Bitset(this.length);
    this.#words.forEach((bits, index) => {
      result.#words[index] = operation(bits, other.#words[index] ?? 0);
    });
    return result;
  }
}
