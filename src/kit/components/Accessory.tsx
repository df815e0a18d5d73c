import { Children, type ComponentType, createElement, isValidElement, type ReactNode } from "react";
import type { StyleProp, TextStyle } from "react-native";
import type { Accessory, IconStyle, Label, LabelProps } from "../types";
import { Text } from "./Text";

type Render<Props> = (props: Props) => ReactNode;

/** Calls a render function inside a component of its own, so that it may use hooks and keeps its state. */
function Rendered<Props>({ render, props }: { render: Render<Props>; props: Props }) {
  return render(props);
}

function renderPart<Props extends object>(
  part: ComponentType<Props> | Render<Props>,
  props: Props,
): ReactNode {
  if (typeof part !== "function" || part.prototype?.isReactComponent) {
    return createElement(part as ComponentType<Props>, props);
  }
  return <Rendered key={part.name} render={part as Render<Props>} props={props} />;
}

interface AccessorySlotProps {
  of?: Accessory;
  style?: StyleProp<IconStyle>;
}

export function AccessorySlot({ of: accessory, style }: AccessorySlotProps) {
  if (!accessory || isValidElement(accessory)) {
    return accessory || null;
  }
  return renderPart(accessory as ComponentType<{ style?: StyleProp<IconStyle> }>, { style });
}

const isText = (node: ReactNode): boolean =>
  Children.toArray(node).every((child) => typeof child === "string" || typeof child === "number");

export function isEmptyLabel(label: Label): boolean {
  return typeof label !== "function" && Children.toArray(label).length === 0;
}

interface LabelSlotProps extends LabelProps {
  of?: Label;
  style?: StyleProp<TextStyle>;
}

/** A text in the component's own text style, or whatever the caller draws in its place. */
export function LabelSlot({ of: label, style, ...props }: LabelSlotProps) {
  if (typeof label === "function") {
    return renderPart<LabelProps>(label, { style, ...props });
  }
  if (isEmptyLabel(label)) {
    return null;
  }
  return isText(label) ? (
    <Text style={style} {...props}>
      {label}
    </Text>
  ) : (
    label
  );
}
