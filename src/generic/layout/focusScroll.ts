import type { FocusedInput } from "src/platform/keyboard";

/** Distances from the top of the window. */
export interface Frame {
  top: number;
  bottom: number;
}

export interface FocusScene {
  input: FocusedInput;
  /** The scroll view itself. */
  frame: Frame;
  content: Frame;
  /** The height of a footer that covers the scroll view's end, and stands above an open keyboard. */
  footerHeight: number;
  /** To be seen above the input: its label, or what it opens there. */
  headroom: number;
  extraHeight: number;
  extraKeyboardHeight: number;
}

interface FocusScroll {
  offset: number;
  /** How much is seen above the input at that offset. */
  roomAbove: number;
}

/** Keeps the input's border clear of the footer and the keyboard. */
const CLEARANCE = 4;

/** How far the content is to move up. Where room is short, the input comes first, then its headroom, then the extra height. */
function computeDistance(scene: FocusScene): number {
  const { input, frame, footerHeight, headroom, extraHeight, extraKeyboardHeight } = scene;
  const { keyboardTop } = input;
  const end = Math.min(frame.bottom, keyboardTop ?? frame.bottom) - footerHeight - CLEARANCE;
  const comfortableEnd =
    keyboardTop === null ? end : Math.min(frame.bottom, keyboardTop - extraKeyboardHeight) - extraHeight;
  const roomAbove = input.top - frame.top;

  const wished = Math.min(Math.max(0, input.bottom - comfortableEnd), roomAbove - headroom);
  const needed = Math.max(wished, input.bottom - end);
  // An input that is higher than the room keeps its top.
  return Math.min(needed, Math.max(0, roomAbove));
}

/** Where a form scrolls to for the input that has the focus. */
export function planFocusScroll(scene: FocusScene): FocusScroll {
  const { input, frame, content } = scene;
  const lastOffset = content.bottom - content.top - (frame.bottom - frame.top);
  const offset = Math.max(0, Math.min(frame.top - content.top + computeDistance(scene), lastOffset));
  return { offset, roomAbove: input.top - content.top - offset };
}
