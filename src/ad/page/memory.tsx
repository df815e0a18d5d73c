import { createContext, type ReactNode, type RefObject, useContext, useRef, useState } from "react";

const MemoryContext = createContext<Map<string, RefObject<unknown>> | null>(null);

/** Keeps what its parts have in `useKept`, also while they are not drawn. */
export function PageMemory({ children }: { children: ReactNode }) {
  const [memory] = useState(() => new Map<string, RefObject<unknown>>());
  return <MemoryContext value={memory}>{children}</MemoryContext>;
}

/** A ref that outlives its component and lasts as long as the page around it. */
export function useKept<Value>(name: string, initial: Value): RefObject<Value> {
  const own = useRef(initial);
  const memory = useContext(MemoryContext);
  if (memory && !memory.has(name)) {
    memory.set(name, own);
  }
  return (memory?.get(name) as RefObject<Value> | undefined) ?? own;
}

/** The value, or the last complete one while there is none: the store serves the page on top. */
export function useLastComplete<Value>(
  name: string,
  value: Value,
  isComplete: (value: Value) => boolean,
): Value {
  const kept = useKept<{ value: Value } | null>(name, null);
  if (isComplete(value)) {
    kept.current = { value };
  }
  return kept.current?.value ?? value;
}
