import { SvgXml } from "react-native-svg";
import type { Drawing } from "../types";
import { givenOnly } from "./givenOnly";

/** A drawing from the text of an SVG file. What the caller passes wins over the file's own attributes. */
export function createDrawing(svg: string): Drawing {
  return (props) => <SvgXml {...givenOnly(props)} xml={svg} />;
}
