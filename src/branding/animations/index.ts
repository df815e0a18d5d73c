import { createAdSlotAnimation } from "./adSlot";
import { animation, type Easing, ellipse, fill, group, moving, placing } from "./shapes";

export { createAdSlotAnimation } from "./adSlot";
export { ellipse, fill, group, outline, still } from "./shapes";

const ring = group([
  ellipse([179.5, 125], [225, 224]),
  ellipse([179.5, 125], [98.88, 98.44]),
  fill("#FFFFFF", "evenOdd"),
]);

export const adSlotLight = createAdSlotAnimation({
  background: "#F2F4F5",
  silhouette: ring,
  sheen: {
    width: 240,
    travel: 119,
    colours: ["#D8DFE0", "#D8DFE0", "#D8DFE0"],
    opacities: [0, 1, 0],
    middle: [0.4329, 0.6662],
  },
});

export const adSlotDark = createAdSlotAnimation({
  background: "#1E2026",
  silhouette: ring,
  sheen: {
    width: 292,
    travel: 67,
    colours: ["#1E2026", "#35373C", "#1E2026"],
    opacities: [1, 0.8, 1],
    middle: [0.224, 0.8333],
  },
});

const APPEARING: Easing = { out: [0.167, 0.167], in: [0.833, 0.833] };

function point(x: number, from: number, to: number) {
  const opacity = moving({ time: from, value: 0 }, { time: to, value: 100 }, APPEARING);
  return group([ellipse([x, 50], [16, 16]), fill("#FFFFFF")], { opacity });
}

/** Three white dots that appear in turn. */
export const pointsLoader = animation({
  name: "points",
  width: 100,
  height: 100,
  frameRate: 60,
  end: 70,
  layers: [
    {
      ty: 4,
      nm: "points",
      ks: placing(),
      shapes: [point(18, 0, 13.33), point(50, 10, 26.67), point(82, 20, 40)],
      op: 70,
    },
  ],
});
