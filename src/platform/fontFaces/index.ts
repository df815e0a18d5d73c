/** The face with the browser's own behind it, which would be a serif one, until it has come. */
export const withSystemFace = (face: string): string => `${face}, System`;
