import { refuse } from "./errors.ts";

export type Value = string | number | boolean;

const NOTHING: readonly number[] = [];

/** The exact values of one field: which documents hold a value, and which values a document holds. */
export class ValueColumn {
  readonly #numbers = new Map<Value, number>();
  readonly values: Value[] = [];
  readonly holders: number[][] = [];
  /** The number of each document's first value; few documents have more than one. */
  readonly #first: (number | undefined)[] = [];
  readonly #more = new Map<number, number[]>();
  #sortKeys: Map<"asc" | "desc", Float64Array> | null = null;

  constructor(
    readonly type: string,
    private readonly normalize: (text: string) => string = (text) => text,
  ) {}

  /** The value as the field's type stores it. */
  convert(value: unknown): Value {
    if (this.type === "keyword") {
      return this.normalize(String(value));
    }
    if (this.type === "boolean") {
      return value === true || value === "true";
    }
    const number = value === "" || typeof value === "boolean" ? Number.NaN : Number(value);
    return Number.isNaN(number)
      ? refuse(`For input string: "${value}" in a field of type [${this.type}]`, "number_format_exception")
      : number;
  }

  add(document: number, raw: unknown): void {
    const value = this.convert(raw);
    const number = this.#numbers.get(value) ?? this.values.push(value) - 1;
    this.#numbers.set(value, number);
    const holders = this.holders[number];
    if (holders === undefined) {
      this.holders[number] = [document];
    } else if (holders.at(-1) === document) {
      return;
    } else {
      holders.push(document);
    }
    if (this.#first[document] === undefined) {
      this.#first[document] = number;
    } else {
      this.#more.set(document, [...(this.#more.get(document) ?? []), number]);
    }
    this.#sortKeys = null;
  }

  has(document: number): boolean {
    return this.#first[document] !== undefined;
  }

  /** The numbers of the document's values. */
  valuesOf(document: number): readonly number[] {
    const first = this.#first[document];
    const more = this.#more.get(document);
    return first === undefined ? NOTHING : more ? [first, ...more] : [first];
  }

  documentsWith(raw: unknown): readonly number[] {
    const number = this.#numbers.get(this.convert(raw));
    return number === undefined ? [] : (this.holders[number] ?? []);
  }

  *documentsWhere(matches: (value: Value) => boolean): Generator<number> {
    for (const [number, value] of this.values.entries()) {
      if (matches(value)) {
        yield* this.holders[number] ?? [];
      }
    }
  }

  /** A number for each document that orders them; of several values the one that comes first. */
  sortKeys(order: "asc" | "desc", documentCount: number): Float64Array {
    this.#sortKeys ??= new Map();
    const known = this.#sortKeys.get(order);
    if (known?.length === documentCount) {
      return known;
    }
    const ranks = this.#rankValues();
    const pick = order === "asc" ? Math.min : Math.max;
    const keys = new Float64Array(documentCount).fill(Number.NaN);
    for (const document of this.#first.keys()) {
      if (this.has(document)) {
        keys[document] = pick(...this.valuesOf(document).map((number) => ranks[number] ?? 0));
      }
    }
    this.#sortKeys.set(order, keys);
    return keys;
  }

  #rankValues(): number[] {
    if (this.type !== "keyword") {
      return this.values.map(Number);
    }
    const ranks: number[] = [];
    this.values
      .map((value, number) => ({ value, number }))
      .sort((one, other) => (one.value < other.value ? -1 : 1))
      .forEach(({ number }, rank) => {
        ranks[number] = rank;
      });
    return ranks;
  }
}

export interface Place {
  lat: number;
  lon: number;
}

export class PointColumn {
  readonly places: (Place | undefined)[] = [];

  add(document: number, value: unknown): void {
    const [lon, lat] = Array.isArray(value) ? value : [];
    if (typeof lon !== "number" || typeof lat !== "number" || Math.abs(lat) > 90 || Math.abs(lon) > 180) {
      refuse("a geo_point must be a list of longitude and latitude", "mapper_parsing_exception");
    }
    this.places[document] = { lat, lon };
  }
}

export interface Completion {
  document: number;
  /** As analysed: what typed text is compared with. */
  key: string;
  text: string;
  weight: number;
}
