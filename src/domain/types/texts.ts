/** Texts that the services send in the edition's primary language and, under the name with "_l1", in the second. */
export type TwoLanguages<Field extends string, Text = string> = { [Name in Field | `${Field}_l1`]: Text };

/** One page of a list; "next" is the whole address of the following page. */
export interface Page<Result> {
  results: Result[];
  count: number;
  next: string | null;
}
