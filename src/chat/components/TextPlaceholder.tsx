import { Text, type TextProps, useTheme } from "src/kit";

/** A bar in the place of a line that has not arrived. */
export const TextPlaceholder = (props: TextProps) => (
  <Text
    aria-busy
    {...props}
    category="s1"
    // Without letters it needs no room for their tops, which would join one bar to the next.
    style={{ width: "70%", fontSize: 1, backgroundColor: useTheme()["background-basic-color-3"] }}
  >
    {" "}
  </Text>
);
