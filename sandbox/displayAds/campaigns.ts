import { setWords } from "../images/lettering.ts";

export type Language = "en" | "ar";

interface Campaign {
  /** Advertiser, claim and button. */
  words: Record<Language, readonly [string, string, string]>;
  colours: readonly [dark: string, light: string];
  /** Strokes within a square of 48. */
  mark: string;
}

/** Invented advertisers. */
export const CAMPAIGNS: readonly Campaign[] = [
  {
    words: {
      en: ["Cedar Shield", "Car insurance in 5 minutes", "Get a quote"],
      ar: ["درع الأرز", "تأمين سيارتك في 5 دقائق", "اطلب عرضًا"],
    },
    colours: ["#12403a", "#2f7d6b"],
    mark: "M24 5l15 6v12c0 10-6 17-15 20C15 40 9 33 9 23V11zM17 24l5 5 10-11",
  },
  {
    words: {
      en: ["Manara Movers", "We carry, you settle in", "Book a van"],
      ar: ["نقليات المنارة", "نحن ننقل وأنت ترتاح", "احجز الآن"],
    },
    colours: ["#1b3358", "#3f6ca8"],
    mark: "M24 6l17 9v18l-17 9-17-9V15zM7 15l17 9 17-9M24 24v18",
  },
  {
    words: {
      en: ["Shams Solar", "Power all day, every day", "See the plans"],
      ar: ["شمس للطاقة", "كهرباء طوال اليوم", "اكتشف العروض"],
    },
    colours: ["#6b3a12", "#b9772c"],
    mark: "M24 15a9 9 0 100 18 9 9 0 000-18M24 4v5M24 39v5M4 24h5M39 24h5M10 10l3 3M35 35l3 3M10 38l3-3M35 13l3-3",
  },
  {
    words: {
      en: ["Beit Finance", "The keys to your first home", "Learn more"],
      ar: ["بيت للتمويل", "مفاتيح بيتك الأول", "اعرف المزيد"],
    },
    colours: ["#3d2748", "#7a5590"],
    mark: "M6 23L24 7l18 16M11 20v21h26V20M20 41V29h8v12",
  },
];

/** Words around this point. */
async function text(words: string, x: number, y: number, size: number, colour: string, weight?: "Regular") {
  const line = await setWords(words, size, colour, weight);
  return line.at(x - line.width / 2, y - line.height / 2);
}

const placeMark = (mark: string, x: number, y: number, scale: number) =>
  `<path d="${mark}" transform="translate(${x - 24 * scale} ${y - 24 * scale}) scale(${scale})" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/>`;

const LOWEST_POSTER = 200;

export async function drawCampaign(
  { words, colours, mark }: Campaign,
  language: Language,
  width: number,
  height: number,
): Promise<string> {
  const [name, claim, action] = words[language];
  const [dark, light] = colours;
  const [x, y] = [width / 2, height / 2];
  const isStrip = height < LOWEST_POSTER;
  const drawing = isStrip
    ? placeMark(mark, 32, y, 0.7)
    : `${placeMark(mark, x, y - 62, 1.1)}<rect x="${x - 70}" y="${y + 50}" width="140" height="36" rx="18" fill="#fff"/>`;
  const lines = await Promise.all([
    text(language === "ar" ? "إعلان" : "Ad", width - 18, 11, 10, "#fff", "Regular"),
    ...(isStrip
      ? [text(name, x + 20, y - 9, 16, "#fff"), text(claim, x + 20, y + 11, 13, "#fff", "Regular")]
      : [
          text(name, x, y - 8, 24, "#fff"),
          text(claim, x, y + 22, 16, "#fff", "Regular"),
          text(action, x, y + 68, 14, dark),
        ]),
  ]);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
    <linearGradient id="ground" x2="1" y2="1"><stop stop-color="${dark}"/><stop offset="1" stop-color="${light}"/></linearGradient>
    <rect width="100%" height="100%" rx="${height > width ? 0 : 6}" fill="url(#ground)"/>
    <g fill="#fff" opacity=".06"><circle cx="${width}" r="${width * 0.45}"/><circle cy="${height}" r="${width * 0.32}"/></g>
    ${drawing}${lines.join("")}
  </svg>`;
}
