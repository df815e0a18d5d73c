import { type ComponentType, Fragment, type ReactNode, useMemo } from "react";
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { Text, type TextProps, type Theme, useTheme } from "src/kit";
import { withSystemFace } from "src/platform/fontFaces";
import { openLink } from "../../links/useOpenLink";
import { Flow } from "./flow";
import { type HtmlElement, type HtmlNode, parseHtml } from "./parse";

export interface HtmlRendererProps {
  attributes: HtmlElement["attributes"];
  children: ReactNode;
}

export interface HtmlTextProps
  extends Pick<TextProps, "numberOfLines" | "selectable" | "allowFontScaling" | "testID"> {
  html: string;
  style?: StyleProp<TextStyle>;
  /** Draw tags of one's own; they stand inside a text. */
  renderers?: Readonly<Record<string, ComponentType<HtmlRendererProps>>>;
  tagsStyles?: Readonly<Record<string, TextStyle>>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const PARAGRAPH = 2;
const LINE = 1;
const GAPS: Readonly<Record<string, number>> = {
  ...Object.fromEntries(
    ["p", "h1", "h2", "h3", "h4", "h5", "h6", "ul", "ol", "blockquote", "table"].map((tag) => [
      tag,
      PARAGRAPH,
    ]),
  ),
  ...Object.fromEntries(["div", "li", "tr", "section", "article"].map((tag) => [tag, LINE])),
};
const BULLET = "\u2022 ";

/** Anybody may name a tag, also "constructor". */
const lookUp = <Entry,>(table: Readonly<Record<string, Entry>> | undefined, tag: string) =>
  table && Object.hasOwn(table, tag) ? table[tag] : undefined;

function createTagStyles(theme: Theme): Readonly<Record<string, TextStyle>> {
  const bold: TextStyle = { fontFamily: withSystemFace(theme["font-family-medium"]) };
  const italic: TextStyle = { fontStyle: "italic" };
  const underlined: TextStyle = { textDecorationLine: "underline" };
  const struck: TextStyle = { textDecorationLine: "line-through" };
  return {
    ...Object.fromEntries(
      ["b", "strong", "th", "h1", "h2", "h3", "h4", "h5", "h6"].map((tag) => [tag, bold]),
    ),
    i: italic,
    em: italic,
    u: underlined,
    s: struck,
    del: struck,
    a: { ...underlined, color: theme.blue_06 },
  };
}

interface Drawing {
  /** The style of the surrounding text, which a nested text doesn't inherit. */
  base: TextStyle;
  tagStyles: Readonly<Record<string, TextStyle>>;
  renderers: HtmlTextProps["renderers"];
  flow: Flow;
}

function drawElement(element: HtmlElement, marker: string, drawing: Drawing): ReactNode {
  const { tag, attributes, children } = element;
  const { href = "" } = attributes;
  const isLink = tag === "a" && /^(https?|mailto|tel):/i.test(href);
  const style = tag === "a" && !isLink ? undefined : lookUp(drawing.tagStyles, tag);
  const base = { ...drawing.base, ...style };
  const content = drawNodes(children, { ...drawing, base }, tag);
  const Custom = lookUp(drawing.renderers, tag);
  if (Custom) {
    return <Custom attributes={attributes}>{content}</Custom>;
  }
  const open = isLink ? () => openLink(href) : undefined;
  return (
    <>
      {marker}
      {style ? (
        <Text style={base} onPress={open} role={isLink ? "link" : undefined}>
          {content}
        </Text>
      ) : (
        content
      )}
    </>
  );
}

function drawNodes(nodes: readonly HtmlNode[], drawing: Drawing, parent = ""): ReactNode {
  const { flow } = drawing;
  let position = 0;
  return nodes.map((node, index) => {
    if (typeof node === "string") {
      return flow.text(node);
    }
    if (node.tag === "br") {
      return flow.write("\n");
    }
    const gap = lookUp(GAPS, node.tag) ?? 0;
    flow.breakLines(gap);
    position += Number(node.tag === "li");
    const marker = node.tag === "li" ? flow.write(parent === "ol" ? `${position}. ` : BULLET) : "";
    const content = drawElement(node, marker, drawing);
    flow.breakLines(gap);
    return <Fragment key={index}>{content}</Fragment>;
  });
}

/** A formatted text from outside, as a text of the toolkit: nothing in it can be more than words and links. */
export function HtmlText({ html, style, renderers, tagsStyles, ...text }: HtmlTextProps) {
  const theme = useTheme();
  const nodes = useMemo(() => parseHtml(html), [html]);
  const base: TextStyle = {
    fontFamily: withSystemFace(theme["font-family"]),
    color: theme["text-basic-color"],
    ...StyleSheet.flatten(style),
  };
  const tagStyles = useMemo(() => ({ ...createTagStyles(theme), ...tagsStyles }), [theme, tagsStyles]);
  return (
    <Text {...text} style={base}>
      {drawNodes(nodes, { base: inherited(base), tagStyles, renderers, flow: new Flow() })}
    </Text>
  );
}

const inherited = ({ fontFamily, fontSize, lineHeight, color }: TextStyle): TextStyle => ({
  fontFamily,
  fontSize,
  lineHeight,
  color,
});
