import { useId, useMemo } from "react";
import { unstable_createElement } from "react-native-web";
import { layoutDirection } from "src/platform/layoutDirection";
import type { Drawing, DrawingProps } from "../types";
import { givenOnly } from "./givenOnly";
import { type ParsedDrawing, parseDrawing } from "./parseDrawing";

const REFERENCES = /(\bid="|url\(#|href="#)/g;

function drawShapes({ attributes, body }: ParsedDrawing, { style, ...props }: DrawingProps) {
  const element = {
    ...attributes,
    ...givenOnly(props),
    "aria-hidden": true,
    focusable: "false",
    style: [{ flexShrink: 0 }, style],
    dangerouslySetInnerHTML: { __html: body },
  };
  return unstable_createElement("svg", element, { writingDirection: layoutDirection.isRTL ? "rtl" : "ltr" });
}

interface ShapesProps {
  shapes: ParsedDrawing;
  props: DrawingProps;
}

/** Names inside a drawing hold for the whole page, so each copy on it gets names of its own. */
function ShapesWithIds({ shapes: { attributes, body }, props }: ShapesProps) {
  const id = useId();
  const shapes = useMemo(
    () => ({ attributes, body: body.replace(REFERENCES, (reference) => `${reference}${id}`) }),
    [attributes, body, id],
  );
  return drawShapes(shapes, props);
}

/** A drawing from the text of an SVG file. What the caller passes wins over the file's own attributes. */
export function createDrawing(svg: string): Drawing {
  // Not before it is shown, as a start makes hundreds of them.
  let shapes: ParsedDrawing | undefined;
  return (props) => {
    shapes ??= parseDrawing(svg);
    return shapes.body.includes('id="') ? (
      <ShapesWithIds shapes={shapes} props={props} />
    ) : (
      drawShapes(shapes, props)
    );
  };
}
