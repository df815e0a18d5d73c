import type { RefObject } from "react";

export function useMouseScrolling(_scroller: RefObject<{ getScrollableNode(): unknown } | null>): void {}
