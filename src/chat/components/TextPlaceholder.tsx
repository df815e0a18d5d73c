import { Text, type TextProps, useTheme } from "src/kit";

/** A bar in the place of a line that has not arrived. */
export const TextPlaceholder = (props: TextProps) => (
  <Text
    aria-busy
    {...props}
    category="s1"
    style={{ width: "70%", backgroundColor: useTheme()["background-basic-color-3"] }}
  >
    {" "}
  </Text>
);
