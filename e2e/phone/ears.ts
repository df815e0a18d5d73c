import { jest } from "@jest/globals";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { type AccessibilityActionInfo, AccessibilityInfo, Platform, StyleSheet } from "react-native";
import type { ReactTestInstance, ReactTestRendererJSON, ReactTestRendererNode } from "react-test-renderer";

/* What VoiceOver and TalkBack come to on the screen, as React Native's native code and they themselves decide it. */

interface Heard {
  text: string;
  view: ReactTestRendererJSON;
}

const isIPhone = Platform.OS === "ios";

const isView = (node: ReactTestRendererNode): node is ReactTestRendererJSON => typeof node !== "string";
const isText = ({ type }: ReactTestRendererJSON) => type === "Text" || type === "RCTText";

/** A view with nothing but a name, a role or a layout is left out, and its name with it. */
function isDrawn({ props }: ReactTestRendererJSON): boolean {
  const style = StyleSheet.flatten(props.style) ?? {};
  return (
    props.collapsable === false ||
    Boolean(props.accessible || props.testID || props.nativeID || props.focusable) ||
    Boolean(props.accessibilityElementsHidden || (props.importantForAccessibility ?? "auto") !== "auto") ||
    Object.keys(style).some((name) => /^(background|border\w*Width|opacity|transform|overflow)/.test(name))
  );
}

const partsOf = (view: ReactTestRendererJSON): ReactTestRendererJSON[] =>
  (view.children ?? []).filter(isView).flatMap((part) => {
    if (
      part.props.accessibilityElementsHidden ||
      part.props.importantForAccessibility === "no-hide-descendants"
    ) {
      return [];
    }
    return part.type !== "View" || isDrawn(part) ? [part] : partsOf(part);
  });

const lettersOf = (node: ReactTestRendererNode): string =>
  isView(node) ? (node.children ?? []).map(lettersOf).join("") : node;

const isStop = ({ type, props }: ReactTestRendererJSON) =>
  Boolean(type === "TextInput" || props.accessible || (!isIPhone && props.focusable));

/** Android reads the parts that are no stops of their own, an iPhone all of them. */
function nameOf(view: ReactTestRendererJSON): string {
  const own = view.props.accessibilityLabel ?? (isText(view) ? lettersOf(view) : "");
  const read = () => partsOf(view).filter((part) => isIPhone || !isStop(part));
  return own || read().map(nameOf).filter(Boolean).join(", ");
}

const IPHONE_TRAITS = ["button", "link", "heading", "img", "switch", "checkbox", "radio"];

function describe(view: ReactTestRendererJSON): string {
  const { role, accessibilityValue, accessibilityHint, focusable } = view.props;
  const kind = isIPhone
    ? IPHONE_TRAITS.includes(role) && role
    : [role, focusable && "double-tap to activate"];
  return [nameOf(view), kind, accessibilityValue?.text, accessibilityHint].flat().filter(Boolean).join(", ");
}

/** Android keeps a view from its readers that has nothing to tell, or says so. */
const isTold = ({ props }: ReactTestRendererJSON) =>
  props.importantForAccessibility !== "no" &&
  Boolean(props.testID || props.role || props.accessibilityLabel || props.accessibilityState);

/**
 * What can be pressed within a text has a stop of its own after it; Android knows only links there. One that is all of the
 * text has none: Android then presses nothing, and an iPhone touches where the text stood when it was first read.
 */
const linksIn = (text: ReactTestRendererJSON, letters = lettersOf(text)): Heard[] =>
  partsOf(text).flatMap((part) => {
    if (part.props.role === "link" || (isIPhone && part.props.role === "button")) {
      return lettersOf(part) === letters ? [] : [{ text: describe(part), view: part }];
    }
    return linksIn(part, letters);
  });

function collect(view: ReactTestRendererJSON, isRowOfScroller = false): Heard[] {
  const stops = (isRow: boolean) => partsOf(view).flatMap((part) => collect(part, isRow));
  if (isIPhone) {
    return isStop(view)
      ? [{ text: describe(view), view }, ...(isText(view) ? linksIn(view) : [])]
      : stops(false);
  }
  const isScroller = view.type === "RCTScrollView";
  if (isStop(view) || isText(view) || (isRowOfScroller && isTold(view) && nameOf(view) !== "")) {
    const inner = isText(view)
      ? linksIn(view)
      : partsOf(view)
          .flatMap((part) => collect(part))
          .filter((heard) => isStop(heard.view));
    return [{ text: describe(view), view }, ...inner];
  }
  return stops(isScroller || (isRowOfScroller && !isTold(view)));
}

/** All that one hears on the way through the screen. */
export function hear(): string[] {
  const drawn = [screen.toJSON()].flat().filter((node) => node !== null);
  return drawn.flatMap((view) => collect(view)).map(({ text }) => text);
}

/** Double-taps what has the screen reader's focus. Without an answer of its own, an iPhone touches its middle. */
export function doubleTap(control: ReactTestInstance): void {
  if (isIPhone && control.props.onAccessibilityTap) {
    fireEvent(control, "accessibilityTap");
  } else {
    const [innermost] = control.findAll(({ props }) => props.onClick !== undefined).slice(-1);
    fireEvent.press(isIPhone && innermost ? innermost : control);
  }
}

/** Picks what the screen reader offers by this name. */
export function pickAction(wanted: string): void {
  const actionOf = ({ props }: ReactTestInstance): AccessibilityActionInfo | undefined =>
    props.accessibilityActions?.find(
      ({ name, label }: AccessibilityActionInfo) => wanted === (label ?? name),
    );
  const [control] = screen.root.findAll((view) => typeof view.type === "string" && Boolean(actionOf(view)));
  if (!control) {
    throw new Error(`Nothing offers "${wanted}"`);
  }
  const nativeEvent = { actionName: actionOf(control)?.name };
  act(() => control.props.onAccessibilityAction({ nativeEvent }));
}

const changeSetting = (change: string) => (isOn: boolean) => {
  const subscriptions: unknown[][] = jest.mocked(AccessibilityInfo.addEventListener).mock.calls;
  const [, tell] = subscriptions.find(([name]) => name === change) ?? [];
  act(() => (tell as (isOn: boolean) => void)(isOn));
};

/** Switches the phone's screen reader on or off. */
export const readAloud = changeSetting("screenReaderChanged");
export const reduceMotion = changeSetting("reduceMotionChanged");
