/*
 * Builds the ad slot animations for the light and the dark scheme. Both show the same mark and
 * differ only in their background and sheen colours.
 */
import { animations } from "src/branding";
import { markOutlines } from "./mark";

const { ellipse, fill, group, outline, still, createAdSlotAnimation } = animations;
const { leaves, dot, width, height } = markOutlines;
/** The middle of the panel's silhouette. */
const CENTRE = [179, 125] as const;

/**
 * Half the size is taken off the centre to get the corner: a mark 100 wide would start at 179 - 50
 * = 129. The ellipse gets twice the radius, its full width and height.
 */
const mark = group(
  [
    ...leaves.map(outline),
    ellipse([dot.x, dot.y], [2 * dot.radius, 2 * dot.radius]),
    fill("#FFFFFF", "evenOdd"),
  ],
  { position: still([CENTRE[0] - width / 2, CENTRE[1] - height / 2]) },
);

export const adSlotLight = createAdSlotAnimation({
  background: "#F6F6F6",
  silhouette: mark,
  sheen: {
    width: 240,
    travel: 119,
    colours: ["#B3B3B3", "#E6E6E6", "#CCCCCC"],
    opacities: [0, 1, 0],
    middle: [0.5457, 0.5457],
  },
});

export const adSlotDark = createAdSlotAnimation({
  background: "#212326",
  silhouette: mark,
  sheen: {
    width: 240,
    travel: 119,
    colours: ["#2F3338", "#2F3338", "#2F3338"],
    opacities: [0, 1, 0],
    middle: [0.5457, 0.5457],
  },
});
