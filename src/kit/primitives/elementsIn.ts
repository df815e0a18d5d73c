import { Children, isValidElement, type ReactElement, type ReactNode } from "react";

/** The elements among the children of a component that sets some of their properties itself. */
export const elementsIn = <Props>(children: ReactNode): ReactElement<Props>[] =>
  Children.toArray(children).filter((child): child is ReactElement<Props> => isValidElement(child));
