import type { AccessibilityActionEvent } from "react-native";

interface CarouselSteps {
  label?: string;
  position: string;
  move: (steps: number) => void;
}

/** A flick up or down turns the photos, a double tap opens the one in sight. */
export const carouselControl = ({ label, position, move }: CarouselSteps): object => ({
  accessible: true,
  accessibilityRole: "adjustable",
  accessibilityLabel: label,
  accessibilityValue: { text: position },
  accessibilityActions: [{ name: "increment" }, { name: "decrement" }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    move(nativeEvent.actionName === "increment" ? 1 : -1),
});
