import { Children, type ReactNode } from "react";

/** The words that stand right in a text, without those of elements in it. */
export const textOf = (children: ReactNode): string =>
  typeof children === "string"
    ? children
    : Children.toArray(children)
        .filter((child) => typeof child === "string" || typeof child === "number")
        .join("");
