/*
 * Draws the name, the mark, the review faces and a range of small signs as strings of SVG markup.
 * The tables are filled while the module loads, so the drawings that come from installed packages
 * are read at that moment, and a missing one makes the import fail. Drawings painted with
 * currentColor take their colour from outside, while the others carry fixed colours or ask tone
 * for one by name. Within each picture the order of the pieces is the order of painting, so a
 * later piece covers an earlier one.
 */
import { Icons } from "../../src/theme/icons.ts";
import { markOutlines } from "../../src/vendoro/branding/mark.ts";
import { box, circle, ink, scallop, shape, stroke, svg, turned } from "./shapes.ts";
import { brandShapes } from "./sources.ts";
import { tone } from "./tones.ts";

const { width: markWidth, height: markHeight, leaves, dot } = markOutlines;
/**
 * The dot is given as a centre and a radius, but is needed as path data so that it can be joined
 * to the leaves in one path. It takes two half circles, because an arc that ends where it starts
 * draws nothing. The path starts with an absolute M and closes itself, so it can follow other
 * outlines without moving.
 */
const dotPath = `M${dot.x - dot.radius} ${dot.y}a${dot.radius} ${dot.radius} 0 1 0 ${2 * dot.radius} 0a${dot.radius} ${dot.radius} 0 1 0 ${-2 * dot.radius} 0Z`;

/** One outline a path, so that each can have its own strength. */
const markShapes = (smallLeaf = 1, foot = 1) => {
  // Strengths are matched to outlines by position: first leaf, second leaf, then the dot. This
  // holds only while there are exactly two leaves; with a third, the dot would be at index 3 and
  // get the opacity "undefined".
  const opacities = [smallLeaf, 1, foot];
  return [...leaves, dotPath]
    .map((path, index) => {
      // Full strength is the SVG default, so the attribute is left out. With 0.6 and 0.6, the
      // first leaf and the dot get opacity 0.6 and the second leaf has no attribute.
      const opacity = opacities[index] === 1 ? "" : ` opacity="${opacities[index]}"`;
      return `<path fill="currentColor"${opacity} d="${path}"/>`;
    })
    .join("");
};

/** The letters of the name, drawn as one line on a body of 74 with round ends. */
const letters = (() => {
  // Half the body, used both as the radius of the round letters and as the height of their centre.
  // The bowls therefore run from y 0 down to y 74, where the straight stems end too.
  const body = 37;
  const gap = 39;
  // A full circle that starts at its leftmost point, so x is the left edge of the centre line and
  // not the middle of the letter.
  const bowl = (x: number) => `M${x} ${body}a${body} ${body} 0 1 0 74 0a${body} ${body} 0 1 0-74 0`;
  // Each start is the one before plus that letter's width and the gap, with 4 and 14 taken off
  // where the plain gap is not used in full. The values come to 126, 235, 336, 449, 562 and 617,
  // so a change to one letter moves all that follow.
  const e = 126;
  const n = e + 2 * body + gap - 4;
  const d = n + 62 + gap;
  const o = d + 2 * body + gap;
  const r = o + 2 * body + gap;
  const last = r + 30 + gap - 14;
  const path = [
    "M13-44L60 74L107-44",
    `M${e + 74} ${body}A${body} ${body} 0 1 0 ${e + 57} 68.400`,
    `M${n} 0V74M${n} 31A31 31 0 0 1 ${n + 62} 31V74`,
    `${bowl(d)}M${d + 74}-44V74`,
    bowl(o),
    `M${r} 0V74M${r} 30A30 30 0 0 1 ${r + 30} 0`,
    bowl(last),
  ].join("");
  // The bar is kept apart from the path because it has a thinner line of its own. The width ends
  // 13 units after the last bowl, just as the first letter starts at 13, which gives 617 + 74 + 13
  // = 704.
  return { path, bar: `M${e + 4} ${body + 3.5}H${e + 71}`, width: last + 74 + 13 };
})();

/**
 * The viewBox runs from y -57 to y 87, which is 13 units beyond the highest centre line at -44 and
 * the lowest at 74. Half the line must fit in there, so a weight above 26 would be cut off at the
 * edges.
 */
const LOGO_HEIGHT = 144;

/** The name. */
export function logo(width: number, weight = 24): string {
  const stroked = (path: string, strength: number) =>
    `<path fill="none" stroke="currentColor" stroke-width="${strength}" stroke-linecap="round" stroke-linejoin="round" d="${path}"/>`;
  // Height follows from the width, to keep the proportions of the viewBox: a width of 220 gives
  // 220 * 144 / 704 = 45.
  const height = Math.round((width * LOGO_HEIGHT) / letters.width);
  // Only the letters follow the weight. The bar stays at 17, also in the variant drawn with a
  // weight of 22.
  const text = stroked(letters.path, weight) + stroked(letters.bar, 17);
  return `<svg width="${width}" height="${height}" viewBox="0 -57 ${letters.width} ${LOGO_HEIGHT}">${text}</svg>`;
}

/**
 * Arguments left out are passed on as undefined, so the defaults in markShapes apply and the whole
 * mark comes out at full strength.
 */
const mark = (smallLeaf?: number, foot?: number) =>
  `<svg width="24" height="40" viewBox="0 0 ${markWidth} ${markHeight}">${markShapes(smallLeaf, foot)}</svg>`;

/** Drawn in the colour that the caller gives as "color". */
export const logos = {
  [Icons.LOGO]: logo(220),
  // It stands light on dark, where the same line would look bolder.
  [Icons.FLAT_LOGO]: logo(220, 22),
  [Icons.SMALL_LOGO]: mark(0.6, 0.6),
};

/** Drawn in the colour that the caller gives as "fill". */
export const flatMarks = {
  [Icons.FLAT_SMALL_LOGO]: mark(),
  [Icons.ELITE_BANNER_LOGO]: `<svg width="72" height="72" viewBox="-111 -68 360 360"><path fill="currentColor" fill-rule="evenodd" d="${scallop(69, 112, 176, 14)}${leaves.join("")}${dotPath}"/></svg>`,
  [Icons.SAVE_SEARCH_BORDER]:
    '<svg width="128" height="40" viewBox="0 0 128 40"><rect x=".500" y=".500" width="127" height="39" rx="19.500" fill="currentColor" stroke="#7d858d" stroke-opacity=".350"/></svg>',
};

/**
 * Gives a pair of name and picture for Object.fromEntries; "as const" keeps it typed as a pair
 * instead of a loose array.
 */
const feature = (name: string, shapes: string) =>
  [name, `<svg width="48" height="48" viewBox="0 0 48 48">${shapes}</svg>`] as const;

/**
 * Radius 22.5 plus half the line of 3 makes 24, so the ring touches the edge of the 48 box without
 * being cut.
 */
const ring = '<circle cx="24" cy="24" r="22.500" fill="none" stroke="currentColor" stroke-width="3"/>';
const eyes =
  '<circle cx="15.500" cy="16.500" r="3.500" fill="currentColor"/><circle cx="32.500" cy="16.500" r="3.500" fill="currentColor"/>';
/**
 * The neutral face does not come through here, as its mouth is a rectangle. The line of 3 around a
 * height of 1 fills the inside, which gives a solid bar 4 high and 22 wide.
 */
const mouth = (path: string) =>
  `${ring}${eyes}<path d="${path}" fill="none" stroke="currentColor" stroke-width="3" stroke-linejoin="round"/>`;

/** The faces of the review prompt, each wholly in the colour of the style. */
export const faces = Object.fromEntries([
  feature(Icons.REVIEW_HATE, mouth("M13.500 38.500a10.500 10.500 0 0 1 21 0z")),
  feature(
    Icons.REVIEW_DISLIKE,
    mouth("M13.500 37.500c1.600-4.700 5.700-7.500 10.500-7.500s8.900 2.800 10.500 7.500"),
  ),
  feature(
    Icons.REVIEW_NEUTRAL,
    `${ring}${eyes}<rect x="14.500" y="31" width="19" height="1" fill="none" stroke="currentColor" stroke-width="3"/>`,
  ),
  feature(
    Icons.REVIEW_LIKE,
    mouth("M13.500 28.500c1.600 4.700 5.700 7.500 10.500 7.500s8.900-2.800 10.500-7.500"),
  ),
  feature(Icons.REVIEW_LOVE, mouth("M13.500 26.500h21a10.500 10.500 0 0 1-21 0z")),
]);

/**
 * Two bars, each with a round knob of radius 2.6, the upper one to the right and the lower one to
 * the left. The circles of 1.2 inside the knobs become holes under the even-odd rule.
 */
const FILTER =
  "M1.750 3.750h7.250a2.600 2.600 0 1 1 0 1.500H1.750a.750.750 0 0 1 0-1.500zM11.500 3.300a1.200 1.200 0 1 0 0 2.400 1.200 1.200 0 0 0 0-2.400zM14.250 12.250H7a2.600 2.600 0 1 1 0-1.500h7.250a.750.750 0 0 1 0 1.500zM4.500 10.300a1.200 1.200 0 1 0 0 2.400 1.200 1.200 0 0 0 0-2.400z";

/**
 * The colour sits on the group and reaches the shapes by inheritance, so it works for drawings
 * whose paths have no fill of their own.
 */
const brand = (name: string, colour: string) =>
  `<svg width="24" height="24" viewBox="0 0 24 24"><g fill="${colour}">${brandShapes(name)}</g></svg>`;

/** The logo needs air around it: it stands in a box twice as large as its neighbours'. */
const apple = (colour: string) =>
  `<svg width="48" height="48" viewBox="0 0 48 48"><g fill="${colour}" transform="translate(12 11)">${brandShapes("apple")}</g></svg>`;

function file(colour: string, path: string): string {
  // The page comes first, then the folded corner in half-clear white, which lightens whatever page
  // colour was given, and the letters last. Callers draw their letters between y 12 and y 18,
  // below the fold.
  return svg(
    24,
    24,
    shape("M5 1h9.500L21 7.500V21a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2z", colour),
    `<path d="M14.500 1 21 7.500h-4.500a2 2 0 0 1-2-2z" fill="#fff" opacity=".450"/>`,
    stroke(path, ink.white, 1.4),
  );
}

/**
 * The stem stands at the middle of the bar, 1.7 from either end. Starts of 4.7 and 15.9 give bars
 * from 4.7 to 8.1 and from 15.9 to 19.3, which mirror each other around the middle of the page at
 * 12.
 */
const T = (x: number) => `M${x} 12h3.400M${x + 1.7} 12v6`;

/**
 * Coins and the tilted note are painted before the body of the wallet, so that they seem to stick
 * out of it. The eight beads of a coin lie at a distance of 12.5, on the rim between the radii 11
 * and 14. The clasp ends at x 77, five units past the body.
 */
const walletBalance =
  `<svg width="80" height="82" viewBox="0 0 80 82">` +
  [
    [30, 20],
    [52, 15],
  ]
    .map(
      ([x = 0, y = 0]) =>
        circle(x, y, 14, "#E39E00") +
        circle(x, y, 11, "#FACA73") +
        Array.from({ length: 8 }, (_, at) =>
          circle(
            x + 12.5 * Math.cos((at * Math.PI) / 4),
            y + 12.5 * Math.sin((at * Math.PI) / 4),
            0.8,
            "#FACA73",
          ),
        ).join("") +
        stroke(`M${x - 6} ${y - 1}a6.500 6.500 0 0 1 5-5`, "#FFE8AD", 2.4),
    )
    .join("") +
  `<g opacity=".700">${turned(-6, 30, 36, box(12, 27, 46, 30, 5, "#F6B3B3"))}</g>` +
  box(4, 34, 68, 44, 9, "#BA0000") +
  shape("M4 66h68v3a9 9 0 0 1-9 9H13a9 9 0 0 1-9-9z", "#F6B3B3") +
  Array.from({ length: 9 }, (_, at) => circle(12 + at * 6.5, 72, 1.1, "#E7F1FD")).join("") +
  box(51, 46, 26, 15, 7.5, "#23262A") +
  circle(60, 53.5, 4.2, "#FACA73") +
  circle(60, 53.5, 1.8, "#23262A") +
  "</svg>";

/** A town from above, as a map shows it. */
export function townMap(width: number, height: number, pin = 1): string {
  // The tip of the pin stands here, not its middle. Its head reaches 56 * pin units higher, so the
  // map must be at least 100 * pin high, or the top of the pin is cut off.
  const x = width / 2;
  const y = height * 0.56;
  // Without round ends, which would stand out over the edge of the map.
  const road = (path: string, strength: number) =>
    `<path d="${path}" fill="none" stroke="${tone("paper")}" stroke-width="${strength}"/>`;
  // Areas and roads scale with the map, but the road widths of 10, 8 and 4 and the pin do not.
  // Roads share one colour and come after the areas, so their crossings merge into one net.
  return svg(
    width,
    height,
    box(0, 0, width, height, 0, tone("shade")),
    shape(
      `M${width * 0.72} 0H${width}V${height * 0.62}C${width * 0.9} ${height * 0.58} ${width * 0.86} ${height * 0.3} ${width * 0.72} 0z`,
      tone("blue"),
    ),
    shape(
      `M${width * 0.06} ${height * 0.1}h${width * 0.2}l${width * 0.05} ${height * 0.3}H${width * 0.06}z`,
      tone("green"),
    ),
    shape(`M${width * 0.6} ${height * 0.74}h${width * 0.22}v${height * 0.2}H${width * 0.57}z`, tone("green")),
    road(
      `M0 ${height * 0.5}C${width * 0.3} ${height * 0.42} ${width * 0.5} ${height * 0.8} ${width} ${height * 0.68}`,
      10,
    ),
    road(
      `M${width * 0.36} 0C${width * 0.34} ${height * 0.4} ${width * 0.5} ${height * 0.6} ${width * 0.46} ${height}`,
      8,
    ),
    road(
      `M0 ${height * 0.82}L${width * 0.44} ${height * 0.72}M${width * 0.16} ${height * 0.46}V${height}M${width * 0.36} ${height * 0.2}L${width * 0.78} ${height * 0.26}M${width * 0.62} ${height * 0.22}L${width * 0.68} ${height}`,
      4,
    ),
    `<ellipse cx="${x}" cy="${y}" rx="${12 * pin}" ry="${4 * pin}" fill="#000" opacity=".180"/>`,
    `<g transform="translate(${x} ${y}) scale(${pin})">${shape("M0 0c-3 0-20-20-20-36a20 20 0 1 1 40 0C20-20 3 0 0 0z", ink.red)}${circle(0, -36, 8, ink.white)}</g>`,
  );
}

/**
 * The shoulders end on an arc of radius 36 around the point 36, 36. That is the edge of the disc
 * which the avatars paint below, so the figure fills the disc without standing out over it.
 */
const person = (fill: string) =>
  `<path d="M36 18a11 11 0 1 1 0 22 11 11 0 0 1 0-22zM14 64.500a22.500 22.500 0 0 1 44 0A36 36 0 0 1 36 72a36 36 0 0 1-22-7.500z" fill="${fill}"/>`;

/** Small pictures with colours of their own, in use all over the app. */
export const sharedSigns = {
  [Icons.VERIFIED_BADGE]: svg(
    24,
    24,
    shape(scallop(12, 12, 11.3, 10), ink.blue),
    stroke("M7.800 12.300l3 2.900 5.400-5.800", ink.white, 2.2),
  ),
  [Icons.FACEBOOK]: brand("facebook", "#0866FF"),
  [Icons.GOOGLE]:
    '<svg width="24" height="24" viewBox="0 0 24 24"><path fill="#4285F4" d="M22.560 12.250c0-.780-.070-1.530-.200-2.250H12v4.260h5.920a5.060 5.060 0 0 1-2.210 3.310v2.770h3.570c2.080-1.920 3.280-4.740 3.280-8.090z"/><path fill="#34A853" d="M12 23c2.970 0 5.460-.980 7.280-2.660l-3.570-2.770c-.980.660-2.230 1.060-3.710 1.060-2.860 0-5.290-1.930-6.160-4.530H2.180v2.840A11 11 0 0 0 12 23z"/><path fill="#FBBC05" d="M5.840 14.090a6.600 6.600 0 0 1 0-4.180V7.070H2.180a11 11 0 0 0 0 9.860z"/><path fill="#EA4335" d="M12 5.380c1.620 0 3.060.560 4.210 1.640l3.150-3.150A11 11 0 0 0 2.180 7.070l3.660 2.840c.870-2.600 3.300-4.530 6.160-4.530z"/></svg>',
};

/** Such pictures that no first screen in a browser shows. */
export const laterSigns = {
  [Icons.HUAWEI_LOGO]: brand("huawei", "#E40C2B"),
  [Icons.PDF]: file(
    ink.red,
    `M5.500 18v-6h1.600a1.700 1.700 0 0 1 0 3.400H5.500M10.700 12v6h1a2.600 3 0 0 0 0-6zM16 18v-6h2.800M16 15h2.200`,
  ),
  [Icons.DOCX]: file(ink.blue, "M6.500 12l1.800 6L12 12.500l3.700 5.500 1.800-6"),
  [Icons.TEXT]: file("#7d858d", `${T(4.7)}M10.300 12l3.400 6M13.700 12l-3.400 6${T(15.9)}`),
  [Icons.WALLET_BALANCE]: walletBalance,
};

/**
 * In the banned avatar, the red ring covers the radii 9 to 14 and so ends exactly at the edge of
 * the white disc below it. The slash runs to the middle of the ring's line.
 */
export const editionSigns = {
  [Icons.SELL_ROUND]: svg(48, 48, circle(24, 24, 24, ink.red), stroke("M24 14v20M14 24h20", ink.white, 4)),
  [Icons.AVATAR]: svg(72, 72, circle(36, 36, 36, tone("shade")), person(tone("text"))),
  [Icons.AVATAR_BANNED]: svg(
    72,
    72,
    circle(36, 36, 36, tone("red")),
    person("#f08080"),
    `<circle cx="54" cy="54" r="14" fill="#fff"/>`,
    `<circle cx="54" cy="54" r="11.500" fill="none" stroke="${ink.red}" stroke-width="5"/>`,
    stroke("M46 46l16 16", ink.red, 5),
  ),
};

/**
 * The mark keeps its size of 24 inside the box of 48. It is moved by 12 across but only 11 down,
 * so it sits one unit above the middle.
 */
export const appleLogos = { light: apple("#000"), dark: apple("#fff") };
/**
 * A bare path without an svg element or a fill: whoever embeds it has to supply the frame and the
 * colour.
 */
export const filterGlyph = `<path fill-rule="evenodd" d="${FILTER}"/>`;
