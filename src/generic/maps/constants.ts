/** Degrees that a map shows around its centre. */
export const REGION_SPAN = 0.01;

/** Metres. */
export const defaultRadius = 100;
export const defaultCircleStyle = Object.freeze({ fillColor: "#498ebf50", strokeColor: "#3c7278A0" });
