/*
 * Composes the larger coloured illustrations and collects them in tables of finished SVG strings,
 * keyed by icon name. Each picture is a list of pieces painted in order, usually a ground, then an
 * object from the coloured set, then a sign or details of its own on top. Fixed colours come from
 * ink, while grounds and quiet areas ask tone for a colour by name. All of it runs when the module
 * loads, so an object name that the set does not know stops the import.
 */
import { Icons } from "../../src/theme/icons.ts";
import {
  adCard,
  box,
  bubble,
  circle,
  dots,
  ground,
  ink,
  object,
  scallop,
  shape,
  sheet,
  sign,
  stroke,
  svg,
  turned,
} from "./shapes.ts";
import { tone } from "./tones.ts";

/**
 * The type does not say which icons a table holds, so the compiler will not report an entry that
 * is missing or sits in another table.
 */
type Pictures = Readonly<Record<string, string>>;

/**
 * The 72 here matches the default size of ground, which is why a ground without a size fills the
 * square from edge to edge.
 */
const square = (...shapes: string[]) => svg(72, 72, ...shapes);

/**
 * Returns the pieces as a list and not as a picture, so that a caller can spread them and still
 * paint a sign on top.
 */
const handshake = (colour: "green" | "blue") => [ground(colour), object("handshake", 10, 11, 52)];

/**
 * Each piece is a 6 by 3 bar with round ends, centred on its point and turned around that same
 * point, so the turn never shifts it. The piece at 12, 14 with a turn of 40 is a box from 9, 12.5
 * to 15, 15.5, turned clockwise by 40 degrees.
 */
const confetti = (...pieces: [x: number, y: number, turn: number, colour: string][]) =>
  pieces.map(([x, y, turn, colour]) => turned(turn, x, y, box(x - 3, y - 1.5, 6, 3, 1.5, colour))).join("");

/**
 * Signs come last and sit at the lower right, over the object. The one at 54, 54 with radius 12
 * reaches to 66, which leans slightly over the round ground but stays inside the square. The error
 * and warning signals have no ground, since their own outline fills the picture.
 */
export const status: Pictures = {
  [Icons.BADGE_GOOD_1]: square(
    ground("green"),
    object("identification-card", 11, 9, 50),
    sign("check", 54, 54, 12),
  ),
  [Icons.HAPPY_FACE]: square(
    ground("yellow"),
    object("smiling-face-with-smiling-eyes", 11, 13, 50),
    confetti(
      [12, 14, 40, ink.blue],
      [36, 6, 0, ink.red],
      [60, 15, -40, ink.green],
      [5, 34, 80, ink.green],
      [67, 35, -80, ink.blue],
    ),
  ),
  [Icons.SAD_FACE]: square(ground("red"), object("sad-but-relieved-face", 10, 10, 52)),
  [Icons.BADGE_PENDING_INFO]: square(
    ground("blue"),
    object("page-facing-up", 9, 9, 48),
    sign("clock", 52, 52, 13),
  ),
  [Icons.BADGE_PENDING_SUCCESS]: square(
    ground("green"),
    object("hourglass-not-done", 12, 12, 48),
    sign("check", 55, 54, 11),
  ),
  [Icons.HANDSHAKE_SUCCESS]: square(...handshake("green"), sign("check", 56, 55, 11)),
  [Icons.HANDSHAKE_INFO]: square(...handshake("blue")),
  [Icons.SIGNAL_ERROR]: square(
    shape(
      "M25.500 5h21a5 5 0 0 1 3.500 1.500L65.500 22A5 5 0 0 1 67 25.500v21a5 5 0 0 1-1.500 3.500L50 65.500a5 5 0 0 1-3.500 1.500h-21a5 5 0 0 1-3.500-1.500L6.500 50A5 5 0 0 1 5 46.500v-21A5 5 0 0 1 6.500 22L22 6.500A5 5 0 0 1 25.500 5z",
      ink.red,
    ),
    stroke("M26 26l20 20M46 26 26 46", ink.white, 7),
  ),
  [Icons.SIGNAL_WARNING]: square(object("warning", 0, 0, 72)),
  [Icons.SOFT_REJECT_BANNER]: square(
    ground("red"),
    object("page-with-curl", 10, 10, 48),
    sign("cross", 53, 53, 12),
  ),
  [Icons.REFUND]: square(ground("yellow"), object("money-with-wings", 9, 9, 54)),
  [Icons.LIGHT_BULB]: square(ground("yellow"), object("light-bulb", 11, 11, 50)),
  [Icons.NOTIFICATIONS_BELL]: svg(
    180,
    180,
    circle(90, 90, 78, tone("ground")),
    stroke(
      "M36 66c-7 12-8 30-1 44M24 58c-11 18-12 44-2 66M144 66c7 12 8 30 1 44M156 58c11 18 12 44 2 66",
      tone("edge"),
      6,
    ),
    object("bell", 38, 36, 104),
  ),
  [Icons.BELL_1]: square(ground("blue"), object("bell", 11, 10, 50), circle(51, 20, 8, ink.red)),
};

/** Its dark rim would vanish on a dark screen. */
const searchLens = (x: number, y: number, size: number) =>
  object("magnifying-glass-tilted-left", x, y, size).replaceAll("#40444b", tone("rim"));

/**
 * Faces and marks on top of an object are placed by hand and do not follow it. The eyes at 76 and
 * 103 and the mouth from 77 to 102 share the middle 89.5 within the lens, so moving or resizing
 * the lens means moving them as well. In the search picture the three cards meet edge to edge,
 * from 58 to 122, 198 and 262, which centres the row on 160 before the lens is laid over it.
 */
export const emptyStates: Pictures = {
  [Icons.NO_RESULTS]: svg(
    200,
    180,
    circle(100, 90, 80, tone("ground")),
    box(14, 58, 30, 8, 4, tone("shade")),
    box(158, 112, 32, 8, 4, tone("shade")),
    box(164, 48, 16, 8, 4, tone("shade")),
    box(20, 120, 16, 8, 4, tone("shade")),
    searchLens(40, 28, 124),
    circle(76, 71, 5, ink.white),
    circle(103, 71, 5, ink.white),
    stroke("M77 93c6-9 19-9 25 0", ink.white, 5),
  ),
  [Icons.NO_SAVED_SEARCHES]: svg(
    200,
    180,
    circle(100, 90, 80, tone("ground")),
    sheet(48, 30, 88, 116, 6),
    box(56, 40, 72, 16, 8, tone("shade")),
    searchLens(88, 84, 76),
    object("red-heart", 34, 96, 46, { turn: -12 }),
  ),
  [Icons.NO_CONVERSATIONS]: svg(
    200,
    180,
    circle(100, 90, 80, tone("ground")),
    bubble(34, 36, 92, 58, ink.red, "left"),
    dots(80, 65, 18, 5, ink.white),
    bubble(82, 84, 88, 54, tone("paper"), "right"),
    box(97, 100, 58, 6, 3, tone("text")),
    box(97, 115, 34, 6, 3, tone("text")),
  ),
  [Icons.NO_INTERNET_ILLUSTRATION]: svg(
    320,
    180,
    circle(160, 92, 80, tone("ground")),
    shape("M62 128a18 18 0 0 1 2-36 24 24 0 0 1 45-8 17 17 0 0 1 21 16 14 14 0 0 1-3 28z", tone("shade")),
    shape("M214 72a13 13 0 0 1 1-26 18 18 0 0 1 34-5 12 12 0 0 1 15 12 10 10 0 0 1-2 19z", tone("shade")),
    object("satellite-antenna", 98, 34, 112),
    sign("cross", 204, 132, 19),
  ),
  [Icons.EMPTY_ADDRESS_LIST]: svg(
    120,
    130,
    circle(60, 68, 56, tone("ground")),
    object("world-map", 14, 36, 92),
    shape("M60 84c-4 0-26-26-26-46a26 26 0 1 1 52 0c0 20-22 46-26 46z", ink.red),
    circle(60, 38, 10.5, ink.white),
  ),
  [Icons.EMPTY_DELIVERY_ORDERS]: svg(
    181,
    138,
    circle(90, 68, 66, tone("ground")),
    stroke("M14 52h26M4 70h30M18 88h18", tone("edge"), 6),
    box(18, 116, 146, 5, 2.5, tone("edge")),
    object("delivery-truck", 36, 15, 118, { flip: true }),
  ),
  [Icons.EMPTY_STATE_SEARCH]: svg(
    320,
    160,
    circle(160, 80, 76, tone("ground")),
    adCard(58, 44, 64, 78),
    adCard(198, 44, 64, 78),
    adCard(122, 26, 76, 94),
    searchLens(146, 66, 82),
  ),
  [Icons.BAG]: svg(
    220,
    156,
    circle(110, 80, 72, tone("ground")),
    box(36, 136, 148, 5, 2.5, tone("edge")),
    object("shopping-bags", 50, 18, 120),
  ),
  [Icons.INVOICE]: svg(
    220,
    156,
    circle(110, 80, 72, tone("ground")),
    object("receipt", 50, 14, 122),
    object("coin", 122, 82, 54),
  ),
};

/**
 * The plain card behind shows 6 units above the front card and 10 units to its right, which
 * suggests a stack. Extra shapes are painted last, and the callers place them over the lower right
 * corner.
 */
const advert = (...shapes: string[]) =>
  square(box(22, 6, 40, 48, 5, tone("shade")), adCard(10, 12, 42, 52), ...shapes);

/**
 * Order makes the depth here. The note and its stripe turn around the same point, so they stay
 * aligned, and the body then hides their lower part. The darker band starts at y 20 and is covered
 * again from y 26, which leaves only a strip along the top edge. The clasp reaches x 69, two units
 * past the body.
 */
const wallet = [
  turned(-8, 36, 20, box(14, 12, 44, 30, 5, ink.blue)),
  turned(-8, 36, 20, box(14, 18, 44, 5, 0, ink.darkBlue)),
  box(5, 20, 62, 44, 9, ink.darkRed),
  box(5, 20, 62, 12, 6, "#930100"),
  box(5, 26, 62, 38, 8, ink.darkRed),
  box(44, 36, 25, 18, 7, ink.dark),
  circle(54, 45, 4.5, ink.yellow),
];

/**
 * The two photos for adding images mirror each other around x 54, the middle of the 108 wide view:
 * 6 to 40 faces 68 to 102, and the turning points 24 and 84 match with opposite turns. The camera
 * spans 29 to 79 and is painted last, over the inner edges of both.
 */
export const products: Pictures = {
  [Icons.BOOST_TO_TOP]: square(object("rocket", 3, 3, 66)),
  [Icons.FEATURE_AD_PACKAGE]: square(object("glowing-star", 2, 2, 68)),
  [Icons.ELITE_AD_PACKAGE]: square(object("crown", 3, 3, 66)),
  [Icons.POST_MORE_ADS]: advert(sign("plus", 52, 55, 13)),
  [Icons.POST_MORE_ADS_FEATURED]: advert(object("star", 33, 34, 38)),
  [Icons.POST_MORE_ADS_BOOST]: advert(object("rocket", 33, 33, 38)),
  [Icons.POST_MORE_ADS_ELITE]: advert(object("crown", 32, 34, 39)),
  [Icons.DISCOUNT]: square(
    shape(scallop(36, 36, 33, 12), ink.red),
    stroke("M26 46l20-20", ink.white, 5),
    circle(27, 28, 5.5, ink.white),
    circle(45, 44, 5.5, ink.white),
  ),
  [Icons.GIFT]: svg(
    340,
    260,
    circle(170, 136, 112, tone("ground")),
    confetti(
      [70, 60, 30, ink.red],
      [104, 28, -20, ink.blue],
      [236, 26, 40, ink.yellow],
      [272, 66, -30, ink.green],
      [44, 120, 70, ink.green],
      [298, 128, 60, ink.blue],
      [66, 186, -40, ink.yellow],
      [284, 190, 20, ink.red],
    ),
    object("wrapped-gift", 86, 44, 168),
    object("coin", 50, 164, 62),
    object("coin", 226, 164, 62),
    object("coin", 34, 196, 44),
    object("coin", 262, 198, 42),
  ),
  [Icons.MONEY]: square(
    object("dollar-banknote", 4, -4, 56),
    object("coin", 30, 30, 40),
    object("coin", 8, 40, 30),
  ),
  [Icons.COIN]: svg(32, 32, object("coin", 0, 0, 32)),
  [Icons.WALLET]: square(...wallet),
  [Icons.CONVERSATION]: square(
    bubble(5, 9, 42, 30, ink.red, "left"),
    dots(26, 24, 9, 2.7, ink.white),
    bubble(27, 31, 40, 28, ink.blue, "right"),
    stroke("M36 41h22M36 49h13", ink.white, 3.5),
  ),
  [Icons.BUSINESS_PAGE_2]: square(
    box(11, 30, 50, 34, 3, ink.gold),
    box(6, 62, 60, 4, 2, ink.darkGold),
    box(17, 41, 18, 13, 2, ink.lightBlue),
    box(41, 41, 14, 21, 2, ink.darkBlue),
    circle(52, 52, 1.5, ink.white),
    awning(6, 10, 60, 24),
  ),
  [Icons.DOCUMENT_2]: square(object("clipboard", 3, 3, 66)),
  [Icons.PAA_ADD_IMAGES]: svg(
    108,
    49,
    turned(
      -10,
      24,
      26,
      box(6, 10, 34, 30, 4, ink.white) +
        box(8, 12, 30, 20, 2.5, ink.lightBlue) +
        shape("M8 32l9-10 7 6 4-4 10 8z", ink.green),
    ),
    turned(
      10,
      84,
      26,
      box(68, 10, 34, 30, 4, ink.white) +
        box(70, 12, 30, 20, 2.5, ink.gold) +
        shape("M70 32l9-10 7 6 4-4 10 8z", ink.red),
    ),
    object("camera", 29, 0, 50),
  ),
  [Icons.CAR_ICON]: svg(
    100,
    100,
    shape("M8 62a42 42 0 0 1 84 0v10a8 8 0 0 1-8 8H16a8 8 0 0 1-8-8z", ink.dark),
    shape("M15 62a35 35 0 0 1 70 0v6a5 5 0 0 1-5 5H20a5 5 0 0 1-5-5z", "#4b525a"),
    stroke("M22 58h4M26 43l3.500 2M36 33l2 3.500M50 29v4M64 33l-2 3.500", ink.white, 2.5),
    stroke("M74 43l-3.500 2M78 58h-4", ink.red, 2.5),
    stroke("M50 54 63 42", ink.red, 3.5),
    circle(50, 54, 5, ink.white),
    box(27, 62, 46, 16, 3, ink.white),
    box(61, 62, 12, 16, 3, ink.yellow),
    stroke(
      "M32 66.500h4.500v7H32zM42 67.500l2-1v7M50 66.500h4.500V70H50v3.500h4.500M65 66.500h4.500l-2.700 7",
      ink.dark,
      2,
    ),
  ),
};

/**
 * The tick on the shield is a bare stroke, because sign would add a filled disc and hide the
 * shield. The red frame around the card consists of four separate corners, from 12 to 78 across
 * and 14 to 76 down, centred on the disc. The dots in the speech bubble are centred on the bubble
 * at 59, 38.
 */
export const verification: Pictures = {
  [Icons.VERIFY_ACCOUNT_PHONE]: svg(
    90,
    90,
    circle(45, 45, 45, tone("blue")),
    object("mobile-phone", 8, 10, 70),
    object("shield", 42, 40, 44),
    stroke("M57 62l5 5 10-11", ink.white, 4),
  ),
  [Icons.TELEPHONE]: svg(
    90,
    90,
    circle(45, 45, 45, tone("blue")),
    box(24, 12, 38, 66, 7, ink.dark),
    box(27.5, 18, 31, 52, 2.5, ink.lightBlue),
    box(38, 73, 10, 2, 1, "#7d858d"),
    bubble(36, 26, 46, 24, ink.red, "left"),
    dots(59, 38, 11, 3.2, ink.white),
  ),
  [Icons.VERIFY]: svg(
    90,
    90,
    circle(45, 45, 45, tone("blue")),
    object("identification-card", 16, 16, 58),
    stroke(
      "M12 30V20a6 6 0 0 1 6-6h10M62 14h10a6 6 0 0 1 6 6v10M78 60v10a6 6 0 0 1-6 6H62M28 76H18a6 6 0 0 1-6-6V60",
      ink.red,
      4,
    ),
  ),
};

/**
 * This has to stay a function declaration: the products table calls it further up while the module
 * loads, and a const would not be ready by then.
 */
function awning(x: number, y: number, width: number, height: number): string {
  const stripe = width / 5;
  return Array.from({ length: 5 }, (_, index) => {
    const left = x + index * stripe;
    // The straight part stops half a stripe early and a half circle of that radius fills the rest,
    // so the stripe ends exactly at y + height. With width 60 and height 24, a stripe is 12 wide,
    // runs straight for 18 and is round for the last 6. The height must therefore be at least half
    // a stripe.
    const path = `M${left} ${y}h${stripe}v${height - stripe / 2}a${stripe / 2} ${stripe / 2} 0 0 1-${stripe} 0z`;
    // The odd number of stripes makes both outer ones red.
    return shape(path, index % 2 === 0 ? ink.red : ink.pink);
  }).join("");
}

/**
 * In the picture with two coins, the second one covers the corner where their squares overlap,
 * from 24 to 48 both ways; swapping the two would bring the other coin to the front.
 */
export const basePictures: Pictures = {
  [Icons.REFUNDS_ILLUSTRATION]: svg(
    220,
    156,
    circle(110, 78, 72, tone("ground")),
    object("credit-card", 46, 26, 112, { turn: -8 }),
    circle(146, 104, 32, ink.green),
    stroke("M132 100h20a9 9 0 0 1 0 18h-12M140 92l-8 8 8 8", ink.white, 6),
  ),
  [Icons.DELIVERY_PROMOTION_LINE1]: square(ground("yellow"), object("stopwatch", 11, 11, 50)),
  [Icons.DELIVERY_PROMOTION_LINE2]: square(
    ground("blue"),
    object("shield", 10, 10, 52),
    stroke("M27 36l7 7 13-15", ink.white, 5),
  ),
  [Icons.DELIVERY_PROMOTION_LINE3]: square(
    ground("green"),
    object("package", 8, 16, 50),
    shape("M51 39c-2 0-13-12-13-21a13 13 0 1 1 26 0c0 9-11 21-13 21z", ink.red),
    circle(51, 18, 5, ink.white),
  ),
  [Icons.CREDIT]: square(object("coin", 4, 24, 44), object("coin", 24, 4, 44)),
};
