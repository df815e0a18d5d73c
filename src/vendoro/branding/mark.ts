/** The edition's mark: a tick of two leaves above a dot. */
export const markOutlines = {
  width: 133,
  height: 224,
  leaves: ["M0 52C34 62 60 100 60 152C22 142 0 104 0 52Z", "M133 0C80 22 54 84 68 152C118 120 139 60 133 0Z"],
  dot: { x: 66.5, y: 196, radius: 28 },
} as const;
