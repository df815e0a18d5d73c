import { type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import Animated, { makeMutable } from "react-native-reanimated";
import { runTiming } from "src/animations";
import { addTestID } from "src/core";
import { Popover, type PopoverProps, useTheme } from "src/kit";
import { Shadows } from "src/theme";

interface AnimatedDropdownProps extends Omit<PopoverProps, "style"> {
  setVisible: (isVisible: boolean) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function Growing({ children, style }: Pick<AnimatedDropdownProps, "children" | "style">) {
  const theme = useTheme();
  const [scale] = useState(() => runTiming(makeMutable(0), 0.5, 1));
  return (
    <Animated.View
      style={[
        styles.content,
        { backgroundColor: theme["background-basic-color-1"] },
        style,
        { transform: [{ scale }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/** A popover whose content grows into view. */
export function AnimatedDropdown({ setVisible, style, children, ...popover }: AnimatedDropdownProps) {
  return (
    <Popover
      {...addTestID("animatedDropdownPopover")}
      onBackdropPress={() => setVisible(false)}
      style={styles.popover}
      {...popover}
    >
      <Growing style={style}>{children}</Growing>
    </Popover>
  );
}

const styles = StyleSheet.create({
  popover: { borderWidth: 0, borderRadius: 0, backgroundColor: "transparent" },
  content: { elevation: 2, boxShadow: Shadows.dropdown },
});
