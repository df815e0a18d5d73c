export type PluralCategory = "zero" | "one" | "two" | "few" | "many" | "other";

/** A text, or its parts around the number, which stands as "#". */
export type Branch = string | readonly string[];
export type Branches = Readonly<Partial<Record<PluralCategory, Branch>>>;

/** Literal text, a placeholder's name, or a name with the branches that its number chooses from. */
export type MessagePart = string | readonly [name: string] | readonly [name: string, branches: Branches];

/** A text without values stays a text, any other message is a list of parts. */
export type Message = string | readonly MessagePart[];
export type Messages = Readonly<Record<string, Message>>;

export type PluralRule = (count: number | string, ordinal?: boolean) => PluralCategory;

export interface Catalog {
  readonly languageData: { readonly plurals: PluralRule };
  readonly messages: Messages;
}

/** The names in "{name}" and "{name, plural, …}", told apart by what they take. */
type Names<Text extends string, Kind extends "value" | "count"> = Text extends `${string}{${infer Rest}`
  ? Rest extends `${infer Name}, plural,${string}`
    ? Name extends `${string}}${string}`
      ? SimpleName<Rest, Kind>
      :
          | (Kind extends "count" ? Name : never)
          | (Rest extends `${string}}}${infer Tail}` ? Names<Tail, Kind> : never)
    : SimpleName<Rest, Kind>
  : never;

type SimpleName<
  Rest extends string,
  Kind extends "value" | "count",
> = Rest extends `${infer Name}}${infer Tail}`
  ? (Kind extends "value" ? Name : never) | Names<Tail, Kind>
  : never;

type MessageValues<Text extends string> = {
  [Name in Names<Text, "value"> | Names<Text, "count">]: Name extends Names<Text, "count">
    ? number
    : string | number;
};

/** Nothing for a text without values, else one record that holds each of them. */
type ValuesArgument<Text extends string> = [keyof MessageValues<Text>] extends [never]
  ? []
  : [values: MessageValues<Text>];

export type Translate = <const Text extends string>(text: Text, ...values: ValuesArgument<Text>) => string;

/** What code that is handed the translator needs of it. */
export interface Translator {
  readonly _: Translate;
}
