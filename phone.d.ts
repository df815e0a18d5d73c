/*
 * What phones offer beyond React Native's own declarations and the libraries in `tsconfig.phone.json`. These leave out some
 * of what their script engine lacks, such as `Intl.ListFormat`. The browser's and Node's globals are left out on purpose:
 * code that reaches for them does not compile for phones. Only `process` is declared by Expo; the linter refuses it.
 */

declare module "*.png" {
  const picture: string;
  export default picture;
}

declare module "*.gif" {
  const picture: string;
  export default picture;
}

interface ReadonlyArray<T> {
  findLast(test: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(test: (item: T, index: number) => unknown): number;
}

interface Array<T> {
  findLast(test: (item: T, index: number) => unknown): T | undefined;
  findLastIndex(test: (item: T, index: number) => unknown): number;
}

type RequestCredentials = RequestCredentials_;
type BodyInit = BodyInit_;

/** Expo's fetch takes it, and React Native's declaration does not know it. */
interface RequestInit {
  cache?: "no-store";
}

declare const performance: { now(): number };
declare function atob(encoded: string): string;
declare function btoa(bytes: string): string;

declare class TextEncoder {
  encode(text: string): Uint8Array;
}

declare class TextDecoder {
  constructor(encoding?: "utf-8", options?: { fatal?: boolean });
  decode(bytes: Uint8Array): string;
}
