import type { Ref } from "react";
import { Text as NativeText, type TextStyle } from "react-native";
import { defaultFontScaling } from "../primitives/fontScaling";
import { cutStyle, roleProps, textAlignment } from "../primitives/platform";
import { useComponentStyles } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { TextProps } from "../types";

const styleParts = createStyleParts<{ root: TextStyle }>();

/** A text that can be pressed is a link. */
export function Text({ category, appearance, status, style, ref, ...props }: TextProps) {
  const { root } = useComponentStyles("Text", { appearance, variants: { category, status } }, styleParts);
  const cut = props.numberOfLines ? cutStyle(props.numberOfLines, props.children, [root, style]) : undefined;
  return (
    <NativeText
      allowFontScaling={defaultFontScaling()}
      {...(props.onPress && roleProps("link", props.onPress))}
      {...props}
      ref={ref as Ref<NativeText>}
      style={[textAlignment, cut, root, style]}
    />
  );
}
