import { createContext, useContext } from "react";
import { withSubject } from "src/core";

const SubjectContext = createContext<string | undefined>(undefined);

/**
 * Names the record that the controls inside act on. Who cannot see beside which one a button stands then hears it, as in
 * "Remove: Blue sofa".
 */
export const Subject = SubjectContext.Provider;

export const useSubject = (): string | undefined => useContext(SubjectContext);

/** The spoken name of a control with this label. */
export function useSpokenName(label: string | undefined): string | undefined {
  const subject = useSubject();
  return label && withSubject(label, subject);
}
