import { addTestID } from "src/core";
import { Text, type TextProps, useTitleMark } from "src/kit";

/** The screen's name in the bar at its top. */
export const HeaderTitle = (props: TextProps) => (
  <Text
    ref={useTitleMark()}
    category="h6"
    role="heading"
    numberOfLines={2}
    {...addTestID("navigationScreenHeader")}
    {...props}
  />
);
