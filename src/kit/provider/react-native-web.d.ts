declare module "react-native-web" {
  import type { ReactElement } from "react";

  /** Draws an element of the page with the toolkit's styles. */
  export function unstable_createElement(
    type: string,
    props: object,
    options: { writingDirection: "ltr" | "rtl" },
  ): ReactElement;
}

declare module "react-native-web/dist/exports/Text/TextAncestorContext" {
  import type { Context } from "react";

  /** Whether a text stands within another one. */
  const TextAncestorContext: Context<boolean>;
  export default TextAncestorContext;
}
