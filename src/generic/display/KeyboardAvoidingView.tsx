import type { KeyboardAvoidingViewProps } from "react-native";
import { KeyboardAvoidingView as AvoidingView } from "src/platform/keyboardAvoidance";
import { system } from "src/platform/system";

/** On iOS the keyboard lies over the window; elsewhere the window itself shrinks, and nothing is left to do. */
export function KeyboardAvoidingView({ children, ...props }: KeyboardAvoidingViewProps) {
  return system.isIOS ? <AvoidingView {...props}>{children}</AvoidingView> : children;
}
