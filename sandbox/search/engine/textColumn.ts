import { workBetweenRequests } from "../betweenRequests.ts";
import type { Analyzer } from "./analysis.ts";

/** Where a word stands in each document that holds it. */
export type Postings = Map<number, number[]>;

/** Between the values of one field, so that no phrase spans two of them. */
const VALUE_GAP = 100;

const TEXTS_AT_ONCE = 100;

/**
 * The words of one field. Taking texts apart is most of the work of filling an index, so it is done between requests, or
 * at once when somebody searches.
 */
export class TextColumn {
  readonly #words = new Map<string, Postings>();
  readonly #lengths: number[] = [];
  #totalLength = 0;
  #waiting: { document: number; text: string }[] = [];

  constructor(
    readonly analyze: Analyzer,
    readonly analyzeQuery: Analyzer,
  ) {}

  add(document: number, text: string): void {
    this.#waiting.push({ document, text });
    if (this.#waiting.length === 1) {
      workBetweenRequests(() => {
        this.#takeApart(TEXTS_AT_ONCE);
        return this.#waiting.length > 0;
      });
    }
  }

  /** Gives up the texts that still wait. */
  stop(): void {
    this.#waiting = [];
  }

  get words(): ReadonlyMap<string, Postings> {
    this.#takeApart(this.#waiting.length);
    return this.#words;
  }

  /** How long the document's text is, compared with the others. */
  relativeLength(document: number): number {
    return ((this.#lengths[document] ?? 0) * this.#lengths.length) / Math.max(1, this.#totalLength);
  }

  #takeApart(count: number): void {
    for (const { document, text } of this.#waiting.splice(0, count)) {
      const length = this.#lengths[document] ?? 0;
      const offset = length === 0 ? 0 : length + VALUE_GAP;
      const tokens = this.analyze(text);
      for (const { term, position } of tokens) {
        this.#addWord(term, document, offset + position);
      }
      this.#lengths[document] = length + tokens.length;
      this.#totalLength += tokens.length;
    }
  }

  #addWord(word: string, document: number, position: number): void {
    const postings = this.#words.get(word);
    const positions = postings?.get(document);
    if (positions) {
      positions.push(position);
    } else if (postings) {
      postings.set(document, [position]);
    } else {
      this.#words.set(word, new Map([[document, [position]]]));
    }
  }
}
