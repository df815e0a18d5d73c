import type { Analyzer } from "./analysis.ts";

/** Where a word stands in each document that holds it. */
export type Postings = Map<number, number[]>;

/** Between the values of one field, so that no phrase spans two of them. */
const VALUE_GAP = 100;

export class TextColumn {
  readonly words = new Map<string, Postings>();
  readonly lengths: number[] = [];
  #totalLength = 0;

  constructor(
    readonly analyze: Analyzer,
    readonly analyzeQuery: Analyzer,
  ) {}

  add(document: number, text: string): void {
    const length = this.lengths[document] ?? 0;
    const offset = length === 0 ? 0 : length + VALUE_GAP;
    const tokens = this.analyze(text);
    for (const { term, position } of tokens) {
      const postings = this.words.get(term) ?? new Map<number, number[]>();
      this.words.set(term, postings);
      const positions = postings.get(document) ?? [];
      postings.set(document, positions);
      positions.push(offset + position);
    }
    this.lengths[document] = length + tokens.length;
    this.#totalLength += tokens.length;
  }

  get averageLength(): number {
    return this.#totalLength / Math.max(1, this.lengths.length);
  }
}
