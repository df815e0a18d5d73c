import { type GestureResponderEvent, Platform, type Role } from "react-native";

export const markRole = (_role: Role) => undefined;

const isIPhone = Platform.OS === "ios";

/** An iPhone has no words for these, and would read them as plain texts. */
const PLAIN_ON_IPHONES: readonly Role[] = ["tab", "combobox", "option"];

export const roleProps = (role: Role, onPress?: ((event: GestureResponderEvent) => void) | null): object => ({
  role: isIPhone && PLAIN_ON_IPHONES.includes(role) ? "button" : role,
  // VoiceOver would touch the middle, where something else may take the press.
  onAccessibilityTap: onPress ?? undefined,
  // No arrow keys lead to the other tabs here, and without the focus Android takes them for texts.
  ...(role === "tab" && { tabIndex: undefined }),
});

/** Both systems leave out a view that has nothing but a name, and an iPhone reads none that isn't marked. */
export const pictureProps = (name: string): object => ({
  role: "img",
  accessibilityLabel: name,
  collapsable: false,
  accessible: isIPhone,
});

/** By another role a phone no longer takes a text field for one. */
export const suggestedFieldProps = (_listID: string, _isOpen: boolean): object => ({});

export const suggestionRole: Role = "button";

/** Only by this name does an iPhone step a value by a flick. */
export const valueRole = (_role: "slider" | "spinbutton"): object => ({ accessibilityRole: "adjustable" });

/** Phones know no pressed buttons, but selected ones. */
export const pressedState = (isPressed: boolean | undefined): object =>
  isPressed === undefined ? {} : { "aria-selected": isPressed };
