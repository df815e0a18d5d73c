import { createElement, isValidElement, type ReactNode } from "react";
import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { Touchable } from "../primitives/Touchable";
import { useStyleGetter } from "../provider/context";
import { createStyleParts } from "../provider/styleParts";
import type { CardProps } from "../types";

interface CardStyles {
  root: ViewStyle;
  header: ViewStyle;
  body: ViewStyle;
  footer: ViewStyle;
}
const styleParts = createStyleParts<CardStyles>("header", "body", "footer");

function Section({ of: content, style }: { of: CardProps["header"]; style: ViewStyle }): ReactNode {
  if (!content) {
    return null;
  }
  return isValidElement(content) ? (
    <View style={style}>{content}</View>
  ) : (
    createElement(content as (props: ViewProps) => ReactNode, { style })
  );
}

export function Card({
  appearance,
  status,
  header,
  footer,
  children,
  style,
  disabled = false,
  ...props
}: CardProps) {
  const getStyles = useStyleGetter("Card", styleParts);
  const stylesFor = (active: boolean) =>
    getStyles({ appearance, variants: { status }, states: { disabled, active } });
  const { header: headerStyle, body, footer: footerStyle } = stylesFor(false);
  const content = (
    <>
      <Section of={header} style={headerStyle} />
      <View style={body}>{children}</View>
      <Section of={footer} style={footerStyle} />
    </>
  );
  if (!props.onPress && !props.onLongPress) {
    return (
      <View {...props} style={[styles.card, stylesFor(false).root, style]}>
        {content}
      </View>
    );
  }
  return (
    <Touchable
      {...props}
      disabled={disabled}
      style={({ pressed }) => [styles.card, stylesFor(pressed).root, style]}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({ card: { overflow: "hidden" } });
