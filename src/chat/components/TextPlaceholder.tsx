import { Text, useTheme } from "src/kit";

/** A bar in the place of a line that has not arrived. */
export const TextPlaceholder = () => (
  <Text
    aria-busy
    category="s1"
    style={{ width: "70%", backgroundColor: useTheme()["background-basic-color-3"] }}
  >
    {" "}
  </Text>
);
