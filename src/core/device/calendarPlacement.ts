export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface PopoverContext {
  /** The element that the popover belongs to. */
  source: Frame;
  content: { width: number; height: number };
  bounds: Frame;
}

export interface PopoverPlacement {
  readonly rawValue: string;
  frame(context: PopoverContext): Frame;
  flex(): { direction: "column" | "row"; alignment: "flex-start" | "center" | "flex-end" };
  parent(): PopoverPlacement;
  reverse(): PopoverPlacement;
  /** Other placements to try when this one doesn't fit. */
  family(): readonly PopoverPlacement[];
  fits(frame: Frame, bounds: Frame): boolean;
}

/** Shows a calendar in the middle of the screen, wherever its field stands. */
export const CalendarCenterPlacement: PopoverPlacement & { readonly calendarHeight: number } = {
  rawValue: "calendarCenter",
  calendarHeight: 290,
  frame({ content: { width }, bounds }) {
    const height = this.calendarHeight;
    return {
      x: bounds.x + (bounds.width - width) / 2,
      y: bounds.y + (bounds.height - height) / 2,
      width,
      height,
    };
  },
  flex: () => ({ direction: "column", alignment: "center" }),
  parent() {
    return this;
  },
  reverse() {
    return this;
  },
  family: () => [],
  fits: () => true,
};
