import { Platform, StyleSheet, type ViewProps, type ViewStyle } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";

const TOUCHES = /^on(Pointer|Click|Responder|Touch|.*ShouldSetResponder)/;

/** Whether a phone hangs the children into this view, not into the next one above it (ViewShadowNode.cpp). */
function holdsItsChildren(props: ViewProps): boolean {
  const style: ViewStyle = StyleSheet.flatten(props.style) ?? {};
  const pointerEvents = style.pointerEvents ?? props.pointerEvents;
  return (
    props.collapsable === false ||
    pointerEvents === "none" ||
    pointerEvents === "box-only" ||
    Boolean(props.id ?? props.nativeID) ||
    props.accessible === true ||
    (style.opacity ?? 1) !== 1 ||
    Boolean(style.transform?.length) ||
    style.zIndex !== undefined ||
    style.display === "none" ||
    (style.overflow ?? "visible") !== "visible" ||
    props["aria-hidden"] === true ||
    props.accessibilityElementsHidden === true ||
    props.accessibilityViewIsModal === true ||
    (props.importantForAccessibility ?? "auto") !== "auto" ||
    Object.keys(props).some((name) => TOUCHES.test(name)) ||
    (Platform.OS === "android" && Boolean(style.elevation))
  );
}

export function listNativeParents(view: ReactTestInstance): string[] {
  const parents: string[] = [];
  for (let { parent } = view; parent; { parent } = parent) {
    const { type, props } = parent;
    if (typeof type === "string" && ((type as string) !== "View" || holdsItsChildren(props))) {
      parents.push(type);
    }
  }
  return parents;
}
