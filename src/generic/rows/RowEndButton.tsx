import { Button, type ButtonProps } from "src/kit";
import { commonStyles } from "src/theme";

/** A button without a frame at the end of a row: its text, not its padding, ends at the margin. */
export const RowEndButton = ({ style, ...button }: ButtonProps) => (
  <Button focusInside appearance="ghost" {...button} style={[commonStyles.textAtMargin, style]} />
);
