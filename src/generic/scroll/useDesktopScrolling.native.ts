import type { RefObject } from "react";

export function useDesktopScrolling(_scroller: RefObject<{ getScrollableNode(): unknown } | null>): void {}
