import type { ReactElement } from "react";
import type { ScrollViewProps, ViewProps } from "react-native";

type LayoutHandler = ViewProps["onLayout"];

/** The toolkit's list on phones knows both directions. */
export const measuredFromStart = (onLayout: LayoutHandler): LayoutHandler => onLayout;

export const renderListScroller: ((props: ScrollViewProps) => ReactElement<ScrollViewProps>) | undefined =
  undefined;
