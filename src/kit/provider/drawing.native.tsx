import { StyleSheet } from "react-native";
import { type JsxAST, parse, SvgAst } from "react-native-svg";
import type { Drawing, DrawingProps, IconStyle } from "../types";
import { givenOnly } from "./givenOnly";

/** A drawing from the text of an SVG file. What the caller passes wins over the file's own attributes. */
export function createDrawing(svg: string): Drawing {
  // Not before it is shown, as a start makes hundreds of them.
  let shapes: JsxAST | null | undefined;
  return (props) => {
    shapes ??= parse(svg);
    // The library hands a style on to the shapes, which would fade twice and take no notice of an animated colour.
    const { color, opacity, ...style }: IconStyle = StyleSheet.flatten(props.style) ?? {};
    const own = givenOnly({ color, opacity: opacity as DrawingProps["opacity"] });
    return <SvgAst ast={shapes} override={{ ...givenOnly(props), ...own, style }} />;
  };
}
