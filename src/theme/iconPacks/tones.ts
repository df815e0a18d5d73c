/** The surfaces inside pictures, light and dark; the objects on them keep their colours. */
export const tones = {
  ground: ["#eff1f3", "#2d3136"],
  shade: ["#dfe3e7", "#3d4349"],
  paper: ["#fdfdfe", "#464c53"],
  edge: ["#ccd2d8", "#5d646b"],
  rim: ["#40454d", "#a3abb4"],
  text: ["#b4bcc4", "#7d858d"],
  green: ["#d4f1d2", "#31482e"],
  blue: ["#d2e4fc", "#2a4361"],
  yellow: ["#ffedbf", "#57471f"],
  red: ["#fcdada", "#5c2929"],
} as const;

const darkTones = new Map<string, string>(Object.values(tones));

/** Pictures are written for the light scheme. */
export const inDark = (svg: string): string =>
  svg.replace(/#[\da-f]{6}/g, (colour) => darkTones.get(colour) ?? colour);
