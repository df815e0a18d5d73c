/** Pixels that the list moves down before letting go refreshes it. */
const ENOUGH = 56;
const FURTHEST = 96;
const RESISTANCE = 0.5;
/** A shorter way is no pull yet. */
const SLOP = 8;

interface Point {
  clientX: number;
  clientY: number;
}

interface PullHandlers {
  /** How far the list is pulled down by now. */
  onMove(offset: number): void;
  onRefresh(): void;
}

/** Whether everything around the touched place, up to the frame, is scrolled to its top. */
function isAtTop(frame: HTMLElement, target: EventTarget | null): boolean {
  let element = target instanceof Element ? target : null;
  while (element && element !== frame) {
    if (element.scrollTop > 0) {
      return false;
    }
    element = element.parentElement;
  }
  return element === frame;
}

/** Follows fingers, the mouse and the keyboard that pull the list down while it stands at its top; returns the end of it. */
export function followPulls(frame: HTMLElement, { onMove, onRefresh }: PullHandlers): () => void {
  let start: Point | null = null;
  let offset = 0;
  let wasPulled = false;

  const begin = (point: Point, target: EventTarget | null) => {
    wasPulled = false;
    start = isAtTop(frame, target) ? point : null;
  };

  /** Answers whether the movement is a pull. */
  const move = (point: Point): boolean => {
    if (!start) {
      return false;
    }
    const way = point.clientY - start.clientY;
    if (offset === 0 && (way < SLOP || Math.abs(point.clientX - start.clientX) > way)) {
      if (way < 0) {
        start = null;
      }
      return false;
    }
    wasPulled = true;
    offset = Math.min(FURTHEST, Math.max(0, way * RESISTANCE));
    onMove(offset);
    return true;
  };

  const end = () => {
    const isEnough = offset >= ENOUGH;
    start = null;
    offset = 0;
    onMove(0);
    if (isEnough) {
      onRefresh();
    }
  };

  const events = new AbortController();
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
    options: AddEventListenerOptions = {},
  ) => frame.addEventListener(name, listener, { signal: events.signal, ...options });

  listen("touchstart", ({ touches, target }) => touches[0] && begin(touches[0], target), { passive: true });
  listen(
    "touchmove",
    (event) => {
      if (event.touches[0] && move(event.touches[0]) && event.cancelable) {
        event.preventDefault();
      }
    },
    { passive: false },
  );
  listen("touchend", end);
  listen("touchcancel", end);
  listen("mousedown", (event) => {
    begin(event, event.target);
    const dragging = new AbortController();
    // A mouse that pulls would also select the texts on its way.
    const drag = (point: Point) => move(point) && window.getSelection()?.removeAllRanges();
    window.addEventListener("mousemove", drag, { signal: dragging.signal });
    window.addEventListener(
      "mouseup",
      () => {
        dragging.abort();
        end();
      },
      { signal: dragging.signal },
    );
  });
  // Who has no pointer pages up beyond the top.
  listen("keydown", ({ key, repeat, target }) => {
    if (key === "PageUp" && !repeat && isAtTop(frame, target)) {
      onRefresh();
    }
  });
  // The row under the mouse was pulled, not pressed.
  listen(
    "click",
    (event) => {
      if (wasPulled) {
        wasPulled = false;
        event.stopPropagation();
        event.preventDefault();
      }
    },
    { capture: true },
  );
  return () => events.abort();
}
