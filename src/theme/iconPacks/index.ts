import type { Drawing } from "src/kit";
import type { PerScheme } from "../colorScheme";
import { createEvaDrawings } from "./eva";

/** The drawings of each colour scheme by icon name. */
export const iconsPack: PerScheme<Readonly<Record<string, Drawing>>> = {
  light: createEvaDrawings(),
  dark: createEvaDrawings(),
};
