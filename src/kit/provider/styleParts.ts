import { StyleSheet } from "react-native";
import { withSystemFace } from "src/platform/fontFaces";
import type { ResolvedParameters } from "./componentStyles";

/** Styles are written for both reading directions. */
const inReadingOrder: Readonly<Record<string, string>> = {
  marginLeft: "marginStart",
  marginRight: "marginEnd",
  paddingLeft: "paddingStart",
  paddingRight: "paddingEnd",
};

function locate(parameter: string, parts: readonly string[]): [part: string, property: string] {
  const part = parts.find(
    (name) => parameter.startsWith(name) && /[A-Z]/.test(parameter.charAt(name.length)),
  );
  if (!part) {
    return ["root", parameter];
  }
  const property = parameter.slice(part.length);
  return [part, property.charAt(0).toLowerCase() + property.slice(1)];
}

/**
 * Sorts a component's parameters into styles for its parts: "textFontSize" becomes the `fontSize` of `text`;
 * what belongs to no part is the style of `root`.
 */
export function createStyleParts<Parts extends { root: object }>(...parts: Exclude<keyof Parts, "root">[]) {
  const names = parts.map(String);
  return (parameters: ResolvedParameters): Parts => {
    const styles: Record<string, Record<string, unknown>> = { root: {} };
    for (const name of names) {
      styles[name] = {};
    }
    for (const [parameter, value] of Object.entries(parameters)) {
      const [part, property] = locate(parameter, names);
      const style = styles[part];
      if (style && value !== undefined) {
        style[inReadingOrder[property] ?? property] =
          property === "fontFamily" ? withSystemFace(String(value)) : value;
      }
    }
    // Registered, because a browser ranks a plain "padding" above the "paddingEnd" of a registered style.
    return StyleSheet.create(styles) as Parts;
  };
}
