import { addTestID } from "src/core";
import { Button, type ButtonProps } from "src/kit";

/** Sends what a screen asks for and goes on. */
export const ProceedButton = (
  props: Pick<ButtonProps, "children" | "disabled" | "onPress" | "ref" | "style">,
) => <Button size="large" {...props} {...addTestID("submitButton")} />;
