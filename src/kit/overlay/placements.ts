import { layoutDirection } from "src/platform/layoutDirection";
import type { Frame, PlacementContext, PlacementName, PopoverPlacement } from "../types";

const GAP = 4;
const MARGIN = 8;

type Side = "top" | "bottom" | "start" | "end" | "center";
type Alignment = "start" | "end" | "center";

const opposite = { top: "bottom", bottom: "top", start: "end", end: "start", center: "center" } as const;

const isLeft = (side: Side) => (side === "start") !== layoutDirection.isRTL;

function place(side: Side, alignment: Alignment, { source, content, bounds }: PlacementContext): Frame {
  const middleX = source.x + (source.width - content.width) / 2;
  const middleY = source.y + (source.height - content.height) / 2;
  const alignedX = {
    center: middleX,
    left: source.x,
    right: source.x + source.width - content.width,
  }[alignment === "center" ? "center" : isLeft(alignment) ? "left" : "right"];
  switch (side) {
    case "top":
      return { ...content, x: alignedX, y: source.y - GAP - content.height };
    case "bottom":
      return { ...content, x: alignedX, y: source.y + source.height + GAP };
    case "center":
      return {
        ...content,
        x: bounds.x + (bounds.width - content.width) / 2,
        y: bounds.y + (bounds.height - content.height) / 2,
      };
    default:
      return {
        ...content,
        x: isLeft(side) ? source.x - GAP - content.width : source.x + source.width + GAP,
        y: middleY,
      };
  }
}

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

function moveInside(frame: Frame, bounds: Frame): Frame {
  return {
    ...frame,
    x: clamp(frame.x, bounds.x + MARGIN, bounds.x + bounds.width - frame.width - MARGIN),
    y: clamp(frame.y, bounds.y + MARGIN, bounds.y + bounds.height - frame.height - MARGIN),
  };
}

const isInside = (frame: Frame, bounds: Frame) =>
  frame.x >= bounds.x &&
  frame.y >= bounds.y &&
  frame.x + frame.width <= bounds.x + bounds.width &&
  frame.y + frame.height <= bounds.y + bounds.height;

/** Where a popover stands: at the wanted side of its anchor, else opposite, and always inside the bounds. */
export function computeFrame(placement: PlacementName | PopoverPlacement, context: PlacementContext): Frame {
  if (typeof placement !== "string") {
    return placement.frame(context);
  }
  const [side, alignment = "center"] = placement.split(" ") as [Side, Alignment?];
  const frames = [place(side, alignment, context), place(opposite[side], alignment, context)];
  const fitting = frames.find((frame) => isInside(frame, context.bounds)) ?? place(side, alignment, context);
  return moveInside(fitting, context.bounds);
}
