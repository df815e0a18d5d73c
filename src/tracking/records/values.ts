import type { ParameterValue } from "../types";

/** Zero and false say something, an empty text does not. */
export const isGiven = (value: ParameterValue): value is NonNullable<ParameterValue> =>
  value !== undefined && value !== null && value !== "";
