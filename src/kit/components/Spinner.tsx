import { ActivityIndicator, type ViewStyle } from "react-native";
import { _ } from "src/core";
import type { ResolvedParameters } from "../provider/componentStyles";
import { useComponentStyles } from "../provider/context";
import type { SpinnerProps } from "../types";

const readStyle = ({ size, color }: ResolvedParameters) => ({
  size: Number(size),
  color: color as ViewStyle["borderColor"],
});

export function Spinner({ size, status, ...props }: SpinnerProps) {
  const indicator = useComponentStyles("Spinner", { variants: { size, status } }, readStyle);
  return <ActivityIndicator role="progressbar" aria-label={_("Loading")} {...props} {...indicator} />;
}
